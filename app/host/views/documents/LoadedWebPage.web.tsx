import { useEffect, useRef } from 'react';

import { toSafeUrl } from '../urls';

import { contentShownMessage, insertAtStart, reportContentShownScript } from './insertAtStart';
import type { LoadedWebPageProps } from './LoadedWebPage';

/**
 * Makes links such as "#part2" scroll within the page. Without this script, the `<base>` tag below would make them open
 * `url` in a new tab.
 */
const scrollScript = `<script>addEventListener('click', function (event) {
  var link = event.target.closest('a[href^="#"]');
  if (!link || event.defaultPrevented) return;
  event.preventDefault();
  location.replace('about:srcdoc' + link.getAttribute('href'));
})</script>`;

/**
 * Shows a web page in a sandboxed frame, from HTML that is already loaded. Without the sandbox, the page would have the
 * app's origin and could read the session.
 */
export function LoadedWebPage({ url, html, onShown }: LoadedWebPageProps) {
  const frameRef = useRef<HTMLIFrameElement>(null);
  const onShownRef = useRef(onShown);
  onShownRef.current = onShown;
  useEffect(() => {
    const handleMessage = ({ source, data }: MessageEvent) => {
      if (source === frameRef.current?.contentWindow && data === contentShownMessage) onShownRef.current?.();
    };
    window.addEventListener('message', handleMessage);
    return () => window.removeEventListener('message', handleMessage);
  }, []);

  return (
    <iframe
      ref={frameRef}
      srcDoc={insertAtStart(
        `<base href="${toSafeUrl(url)}" target="_blank">${scrollScript}${reportContentShownScript}`,
        html,
      )}
      title="网页"
      sandbox="allow-scripts allow-popups allow-popups-to-escape-sandbox"
      style={frameStyle}
    />
  );
}

const frameStyle = { flex: 1, width: '100%', border: 0, background: '#fff' } as const;
