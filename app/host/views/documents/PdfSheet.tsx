import type { PDFDocumentProxy, PDFPageProxy } from 'pdfjs-dist/legacy/build/pdf.mjs';
import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';

type PdfSheetProps = {
  document: PDFDocumentProxy;
  number: number;
  width: number;
  /** The element in which the pages scroll. */
  frameRef: RefObject<HTMLElement | null>;
  onDrawn?: () => void;
};

// More pixels would not be visible on a phone, and large pictures crash the view's page on cheap phones.
const densest = 2;
const widest = 3000;

/** The style of messages that are shown instead of a page. */
export const messageStyle = {
  display: 'block',
  width: '100%',
  margin: 0,
  padding: '40% 0',
  border: 0,
  background: 'none',
  color: '#666',
  font: '14px sans-serif',
  textAlign: 'center',
} as const;

const above = { position: 'absolute', top: 0 } as const;

/** One page of a document. Only pages in or near the visible part are drawn, so that long contracts fit into memory. */
export function PdfSheet({ document, number, width, frameRef, onDrawn }: PdfSheetProps) {
  const canvas = useRef<HTMLCanvasElement>(null);
  const unpacked = useRef<PDFPageProxy>(undefined);
  const [isNear, setNear] = useState(false);
  const [ratio, setRatio] = useState(Math.SQRT2);
  const [attempt, setAttempt] = useState(0);
  const [state, setState] = useState<'waiting' | 'drawn' | 'failed'>('waiting');
  const tell = useEffectEvent(() => onDrawn?.());

  useEffect(() => {
    if (!canvas.current) return;
    // Pages are drawn before they become visible. The margin only works if `root` is set.
    const around = { root: frameRef.current, rootMargin: '100% 0px' };
    const watch = new IntersectionObserver(([entry]) => setNear(entry.isIntersecting), around);
    watch.observe(canvas.current);
    return () => watch.disconnect();
  }, [frameRef]);

  useEffect(() => {
    const place = canvas.current;
    if (!isNear || !place) return;
    let isWanted = true;
    let stop = () => {};
    const draw = async () => {
      const page = await document.getPage(number);
      if (!isWanted) return;
      unpacked.current = page;
      const natural = page.getViewport({ scale: 1 });
      const pixels = Math.min(width * Math.min(devicePixelRatio, densest), widest);
      const viewport = page.getViewport({ scale: pixels / natural.width });
      setRatio(natural.height / natural.width);
      // The page is drawn on a separate canvas and copied when it is complete, so that a zoomed page keeps its old
      // picture until then.
      const fresh = Object.assign(window.document.createElement('canvas'), viewport);
      const task = page.render({ canvas: fresh, viewport });
      stop = () => task.cancel();
      await task.promise;
      if (!isWanted) return;
      [place.width, place.height] = [fresh.width, fresh.height];
      place.getContext('2d')?.drawImage(fresh, 0, 0);
      setState('drawn');
      tell();
    };
    draw().catch(() => isWanted && setState('failed'));
    return () => {
      isWanted = false;
      stop();
    };
  }, [document, number, width, isNear, attempt]);

  useEffect(() => {
    const place = canvas.current;
    if (isNear || !place) return;
    [place.width, place.height] = [0, 0];
    // Otherwise the PDF library would keep the images of each page that it has drawn.
    unpacked.current?.cleanup();
    setState('waiting');
  }, [isNear]);

  function retry() {
    setState('waiting');
    setAttempt(attempt + 1);
  }
  return (
    <div style={{ position: 'relative', height: width * ratio, marginBottom: 8, background: '#fff' }}>
      <canvas ref={canvas} style={{ display: 'block', width: '100%', height: '100%' }} />
      {state === 'waiting' && <p style={{ ...messageStyle, ...above }}>加载中...</p>}
      {state === 'failed' && (
        <button type="button" style={{ ...messageStyle, ...above }} onClick={retry}>
          这一页打不开，点击重试
        </button>
      )}
    </div>
  );
}
