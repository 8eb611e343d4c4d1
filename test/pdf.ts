import { useEffect } from 'react';

type PageProps = { url: string; readDocument: (url: string) => Promise<string>; onDrawn: () => void };

/**
 * Replaces the page that renders documents, which needs a canvas. This one only fetches them and reports them as
 * rendered.
 */
export default function PdfPage({ url, readDocument, onDrawn }: PageProps) {
  useEffect(() => {
    readDocument(url).then(onDrawn, () => undefined);
    // Runs once for each document, as in the page.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [url]);
  return null;
}
