import { useEffect } from 'react';

type PageProps = { url: string; readDocument: (url: string) => Promise<string>; onDrawn: () => void };

/**
 * A mock of the page that renders documents, because the real page needs a canvas. The mock only fetches each document,
 * and reports it as rendered.
 */
export default function PdfViewerPage({ url, readDocument, onDrawn }: PageProps) {
  useEffect(() => {
    readDocument(url).then(onDrawn, () => undefined);
    // Run once for each document, as in the page.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [url]);
  return null;
}
