/**
 * Types for imports of binary files, which yield a number that `Asset.fromModule` turns into a
 * file.
 */
declare module '*.bcmap' {
  const asset: number;
  export default asset;
}
declare module 'pdfjs-dist/wasm/*' {
  const asset: number;
  export default asset;
}
declare module 'pdfjs-dist/legacy/build/pdf.worker.mjs';
declare module 'pdfjs-dist/wasm/openjpeg_nowasm_fallback.js' {
  export default function open(): Promise<unknown>;
}
