'use dom';

import '../../polyfills';
import './oldCanvas';

import type { DOMProps } from 'expo/dom';
import { getDocument, type PDFDocumentProxy } from 'pdfjs-dist/legacy/build/pdf.mjs';
import * as worker from 'pdfjs-dist/legacy/build/pdf.worker.mjs';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useEffectOnce } from '../../useEffectOnce';

import { fallbackDecoderUrl } from './fallbackDecoderUrl';
import { messageStyle, PdfPageCanvas } from './PdfPageCanvas';
import { useZoom } from './useZoom';

// The PDF library looks for its worker here. Otherwise it would load the worker as a separate script.
Object.assign(globalThis, { pdfjsWorker: worker });

function decodeBase64(base64: string) {
  const text = atob(base64);
  const bytes = new Uint8Array(text.length);
  // On cheap phones, `Uint8Array.from` takes eight times as long.
  for (let i = 0; i < text.length; i++) bytes[i] = text.charCodeAt(i);
  return bytes;
}

type PdfViewerPageProps = {
  url: string;
  /** Both return Base64, and reject if they can't load the data. */
  readDocument: (url: string) => Promise<string>;
  readAsset: (name: string) => Promise<string>;
  onOpen: () => void;
  /** Called whenever the first page has been drawn. */
  onDrawn: () => void;
  dom?: DOMProps;
};

/** Shows the pages of a document one below the other. The user can zoom with two fingers or a double tap. */
export default function PdfViewerPage({ url, readDocument, readAsset, onOpen, onDrawn }: PdfViewerPageProps) {
  const [state, setState] = useState<PDFDocumentProxy | 'loading' | 'failed'>('loading');
  const [attempt, setAttempt] = useState(0);
  const frameRef = useRef<HTMLDivElement>(null);
  const zoom = useZoom(frameRef);
  useEffectOnce(() => void onOpen());

  const openDocument = useEffectEvent(async (documentUrl: string) => {
    const data = decodeBase64(await readDocument(documentUrl));
    const BinaryDataFactory = class {
      fetch = async ({ filename }: { filename: string }) => decodeBase64(await readAsset(filename));
    };
    return getDocument({
      data,
      BinaryDataFactory,
      wasmUrl: fallbackDecoderUrl,
      useSystemFonts: true,
      useWorkerFetch: false,
      verbosity: 0,
    });
  });

  useEffect(() => {
    let isCurrent = true;
    const loadingTaskPromise = openDocument(url);
    loadingTaskPromise
      .then((loadingTask) => loadingTask.promise)
      .then(
        (document) => isCurrent && setState(document),
        () => isCurrent && setState('failed'),
      );
    return () => {
      isCurrent = false;
      setState('loading');
      loadingTaskPromise.then((loadingTask) => loadingTask.destroy()).catch(() => undefined);
    };
  }, [url, attempt]);

  return (
    <div ref={frameRef} style={styles.frame}>
      {state === 'loading' && <p style={messageStyle}>加载中...</p>}
      {state === 'failed' && (
        <button type="button" style={messageStyle} onClick={() => setAttempt(attempt + 1)}>
          文件打不开，点击重试
        </button>
      )}
      {typeof state === 'object' && zoom.width > 0 && (
        <div style={{ width: zoom.width }}>
          {Array.from({ length: state.numPages }, (_, index) => (
            <PdfPageCanvas
              key={index}
              pdf={state}
              number={index + 1}
              width={zoom.width}
              frameRef={frameRef}
              onDrawn={index ? undefined : onDrawn}
            />
          ))}
        </div>
      )}
    </div>
  );
}

const styles = {
  frame: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    overflow: 'auto',
    touchAction: 'pan-x pan-y',
    background: '#EBEBEB',
  },
} as const;
