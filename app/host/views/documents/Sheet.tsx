import type { PDFDocumentProxy } from 'pdfjs-dist/legacy/build/pdf.mjs';
import { type RefObject, useEffect, useRef, useState } from 'react';

type SheetProps = {
  document: PDFDocumentProxy;
  number: number;
  width: number;
  /** What the pages scroll in. */
  frame: RefObject<HTMLElement | null>;
};

// More would not be seen on a phone, and large pictures end the page on cheap ones.
const densest = 2;
const widest = 3000;

/** One page of a document. Only pages in or near the view are drawn, so that long contracts fit into the memory. */
export function Sheet({ document, number, width, frame }: SheetProps) {
  const canvas = useRef<HTMLCanvasElement>(null);
  const [isNear, setNear] = useState(false);
  const [ratio, setRatio] = useState(Math.SQRT2);

  useEffect(() => {
    if (!canvas.current) return;
    // Pages are drawn before they are seen. The margin counts only around a frame that is named.
    const around = { root: frame.current, rootMargin: '100% 0px' };
    const watch = new IntersectionObserver(([entry]) => setNear(entry.isIntersecting), around);
    watch.observe(canvas.current);
    return () => watch.disconnect();
  }, [frame]);

  useEffect(() => {
    const place = canvas.current;
    if (!isNear || !place) return;
    let isWanted = true;
    let stop = () => {};
    const draw = async () => {
      const page = await document.getPage(number);
      if (!isWanted) return;
      const natural = page.getViewport({ scale: 1 });
      const pixels = Math.min(width * Math.min(devicePixelRatio, densest), widest);
      const viewport = page.getViewport({ scale: pixels / natural.width });
      setRatio(natural.height / natural.width);
      // Drawn apart and shown at once: a page that is enlarged keeps its old picture until then.
      const fresh = Object.assign(window.document.createElement('canvas'), viewport);
      const task = page.render({ canvas: fresh, viewport });
      stop = () => task.cancel();
      await task.promise;
      if (!isWanted) return;
      [place.width, place.height] = [fresh.width, fresh.height];
      place.getContext('2d')?.drawImage(fresh, 0, 0);
    };
    draw().catch(() => undefined);
    return () => {
      isWanted = false;
      stop();
    };
  }, [document, number, width, isNear]);

  useEffect(() => {
    const place = canvas.current;
    if (!isNear && place) [place.width, place.height] = [0, 0];
  }, [isNear]);

  const size = { width: '100%', height: width * ratio };
  return <canvas ref={canvas} style={{ display: 'block', marginBottom: 8, background: '#fff', ...size }} />;
}
