import { useEffect } from 'react';

type PageProps = { url: string; readDocument: (url: string) => Promise<string>; onDrawn: () => void };

/** Stands for the page that paints documents, which needs a canvas: it fetches them and says that they are there. */
export default function PdfPage({ url, readDocument, onDrawn }: PageProps) {
  useEffect(() => {
    readDocument(url).then(onDrawn, () => undefined);
    // Once for each document, as the page does.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [url]);
  return null;
}
