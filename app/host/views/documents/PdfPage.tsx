'use dom';

import '../../polyfills';
import './oldCanvas';

import type { DOMProps } from 'expo/dom';
import { getDocument, type PDFDocumentProxy } from 'pdfjs-dist/legacy/build/pdf.mjs';
import * as worker from 'pdfjs-dist/legacy/build/pdf.worker.mjs';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useEffectOnce } from '../../useEffectOnce';

import { messageStyle, PdfSheet } from './PdfSheet';
import { scanDecoderUrl } from './scanDecoderUrl';
import { useZoom } from './useZoom';

// The PDF library looks for its worker here. Otherwise it would load the worker as a separate script.
Object.assign(globalThis, { pdfjsWorker: worker });

function bytesOf(base64: string) {
  const text = atob(base64);
  const bytes = new Uint8Array(text.length);
  // On cheap phones, `Uint8Array.from` takes eight times as long.
  for (let at = 0; at < text.length; at++) bytes[at] = text.charCodeAt(at);
  return bytes;
}

type PdfPageProps = {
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
export default function PdfPage({ url, readDocument, readAsset, onOpen, onDrawn }: PdfPageProps) {
  const [state, setState] = useState<PDFDocumentProxy | 'loading' | 'failed'>('loading');
  const [attempt, setAttempt] = useState(0);
  const frame = useRef<HTMLDivElement>(null);
  const zoom = useZoom(frame);
  useEffectOnce(() => void onOpen());

  const open = useEffectEvent(async (address: string) => {
    const data = bytesOf(await readDocument(address));
    const BinaryDataFactory = class {
      fetch = async ({ filename }: { filename: string }) => bytesOf(await readAsset(filename));
    };
    return getDocument({
      data,
      BinaryDataFactory,
      wasmUrl: scanDecoderUrl,
      useSystemFonts: true,
      useWorkerFetch: false,
      verbosity: 0,
    });
  });

  useEffect(() => {
    let isShown = true;
    const opening = open(url);
    opening
      .then((task) => task.promise)
      .then(
        (document) => isShown && setState(document),
        () => isShown && setState('failed'),
      );
    return () => {
      isShown = false;
      setState('loading');
      opening.then((task) => task.destroy()).catch(() => undefined);
    };
  }, [url, attempt]);

  return (
    <div ref={frame} style={styles.frame}>
      {state === 'loading' && <p style={messageStyle}>加载中...</p>}
      {state === 'failed' && (
        <button type="button" style={messageStyle} onClick={() => setAttempt(attempt + 1)}>
          文件打不开，点击重试
        </button>
      )}
      {typeof state === 'object' && zoom.width > 0 && (
        <div style={{ width: zoom.width }}>
          {Array.from({ length: state.numPages }, (_, index) => (
            <PdfSheet
              key={index}
              document={state}
              number={index + 1}
              width={zoom.width}
              frameRef={frame}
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
