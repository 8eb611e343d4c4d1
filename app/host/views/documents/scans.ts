import decode from 'pdfjs-dist/wasm/openjpeg_nowasm_fallback.js';

// The decoder for JPEG 2000 needs Chromium 91. In older web views, the PDF library loads a slower decoder from this
// address, which leads back to the function here.
Object.assign(globalThis, { decodeScans: () => decode() });

export const scanDecoders = 'data:text/javascript,export default decodeScans//';
