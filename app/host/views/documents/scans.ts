import decode from 'pdfjs-dist/wasm/openjpeg_nowasm_fallback.js';

// What decodes JPEG 2000 runs in web views from Chromium 91 on. In older ones the reader takes a slower one from this
// address, which leads back to here.
Object.assign(globalThis, { decodeScans: () => decode() });

export const scanDecoders = 'data:text/javascript,export default decodeScans//';
