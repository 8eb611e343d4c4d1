import decode from 'pdfjs-dist/wasm/openjpeg_nowasm_fallback.js';

// The decoder for JPEG 2000 needs Chromium 91. In older web views, the PDF library imports a slower one from the data
// URL `scanDecoders`, which exports `decodeScans`. The `//` comments out the file name that the library appends.
Object.assign(globalThis, { decodeScans: () => decode() });

export const scanDecoders = 'data:text/javascript,export default decodeScans//';
