import type { PDFDocumentProxy, PDFPageProxy } from 'pdfjs-dist/legacy/build/pdf.mjs';
import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';

type PdfPageCanvasProps = {
  pdf: PDFDocumentProxy;
  number: number;
  width: number;
  /** The element in which the pages scroll. */
  frameRef: RefObject<HTMLElement | null>;
  onDrawn?: () => void;
};

// More pixels would not be visible on a phone, and large pictures crash the view's page on cheap phones.
const maxPixelRatio = 2;
const maxWidthPx = 3000;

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

const overlayStyle = { position: 'absolute', top: 0 } as const;

/** One page of a document. Only pages in or near the visible part are drawn, so that long contracts fit into memory. */
export function PdfPageCanvas({ pdf, number, width, frameRef, onDrawn }: PdfPageCanvasProps) {
  const canvasRef = useRef<HTMLCanvasElement>(null);
  const pageRef = useRef<PDFPageProxy>(undefined);
  const [isNearView, setNearView] = useState(false);
  const [heightRatio, setHeightRatio] = useState(Math.SQRT2);
  const [attempt, setAttempt] = useState(0);
  const [state, setState] = useState<'waiting' | 'drawn' | 'failed'>('waiting');
  const handleDrawn = useEffectEvent(() => onDrawn?.());

  useEffect(() => {
    if (!canvasRef.current) return;
    // Pages are drawn before they become visible. The margin only works if `root` is set.
    const observerOptions = { root: frameRef.current, rootMargin: '100% 0px' };
    const observer = new IntersectionObserver(([entry]) => setNearView(entry.isIntersecting), observerOptions);
    observer.observe(canvasRef.current);
    return () => observer.disconnect();
  }, [frameRef]);

  useEffect(() => {
    const pageCanvas = canvasRef.current;
    if (!isNearView || !pageCanvas) return;
    let isCurrent = true;
    let cancel = () => {};
    const draw = async () => {
      const page = await pdf.getPage(number);
      if (!isCurrent) return;
      pageRef.current = page;
      const originalViewport = page.getViewport({ scale: 1 });
      const widthPx = Math.min(width * Math.min(devicePixelRatio, maxPixelRatio), maxWidthPx);
      const viewport = page.getViewport({ scale: widthPx / originalViewport.width });
      setHeightRatio(originalViewport.height / originalViewport.width);
      // The page is drawn on a separate canvas and copied when it is complete, so that a zoomed page keeps its old
      // picture until then.
      const newCanvas = Object.assign(window.document.createElement('canvas'), viewport);
      const task = page.render({ canvas: newCanvas, viewport });
      cancel = () => task.cancel();
      await task.promise;
      if (!isCurrent) return;
      [pageCanvas.width, pageCanvas.height] = [newCanvas.width, newCanvas.height];
      pageCanvas.getContext('2d')?.drawImage(newCanvas, 0, 0);
      setState('drawn');
      handleDrawn();
    };
    draw().catch(() => isCurrent && setState('failed'));
    return () => {
      isCurrent = false;
      cancel();
    };
  }, [pdf, number, width, isNearView, attempt]);

  useEffect(() => {
    const pageCanvas = canvasRef.current;
    if (isNearView || !pageCanvas) return;
    [pageCanvas.width, pageCanvas.height] = [0, 0];
    // Otherwise the PDF library would keep the images of each page that it has drawn.
    pageRef.current?.cleanup();
    setState('waiting');
  }, [isNearView]);

  function retry() {
    setState('waiting');
    setAttempt(attempt + 1);
  }
  return (
    <div style={{ position: 'relative', height: width * heightRatio, marginBottom: 8, background: '#fff' }}>
      <canvas ref={canvasRef} style={{ display: 'block', width: '100%', height: '100%' }} />
      {state === 'waiting' && <p style={{ ...messageStyle, ...overlayStyle }}>加载中...</p>}
      {state === 'failed' && (
        <button type="button" style={{ ...messageStyle, ...overlayStyle }} onClick={retry}>
          这一页打不开，点击重试
        </button>
      )}
    </div>
  );
}
