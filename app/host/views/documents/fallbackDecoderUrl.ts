import decode from 'pdfjs-dist/wasm/openjpeg_nowasm_fallback.js';

// The PDF library's usual decoder for JPEG 2000 needs Chromium 91. Older web views use this slower one.
Object.assign(globalThis, { decodeJpeg2000: () => decode() });

/**
 * The URL from which the PDF library imports the slower decoder. The library appends a file name, which the `//` turns
 * into a comment.
 */
export const fallbackDecoderUrl = 'data:text/javascript,export default decodeJpeg2000//';
