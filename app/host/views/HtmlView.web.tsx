import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';

import { createHtmlPage, limitHeight } from './createHtmlPage';
import type { HtmlViewProps } from './HtmlView';

/**
 * Shows HTML in a frame that is as tall as its content. Scripts in the frame don't run, so the app measures the content
 * from outside.
 */
export function HtmlView({ html }: HtmlViewProps) {
  const [height, setHeight] = useState(1);
  const observerRef = useRef<ResizeObserver>(undefined);
  useEffect(() => () => observerRef.current?.disconnect(), []);

  function observeHeight(body: HTMLElement) {
    observerRef.current?.disconnect();
    observerRef.current = new ResizeObserver(() => setHeight(limitHeight(body.offsetHeight)));
    observerRef.current.observe(body);
  }

  return (
    <View style={{ height }}>
      <iframe
        srcDoc={createHtmlPage(html)}
        title="正文"
        sandbox="allow-same-origin allow-popups allow-popups-to-escape-sandbox"
        style={frameStyle}
        onLoad={({ currentTarget }) => {
          if (currentTarget.contentDocument) observeHeight(currentTarget.contentDocument.body);
        }}
      />
    </View>
  );
}

const frameStyle = { width: '100%', height: '100%', border: 0 } as const;
