import { Asset } from 'expo-asset';
import cidToUnicode from 'pdfjs-dist/cmaps/Adobe-GB1-UCS2.bcmap';
import gbkEuc from 'pdfjs-dist/cmaps/GBK-EUC-H.bcmap';
import gbkEucVertical from 'pdfjs-dist/cmaps/GBK-EUC-V.bcmap';
import gbkp from 'pdfjs-dist/cmaps/GBKp-EUC-H.bcmap';
import ucs2 from 'pdfjs-dist/cmaps/UniGB-UCS2-H.bcmap';
import ucs2Vertical from 'pdfjs-dist/cmaps/UniGB-UCS2-V.bcmap';
import utf16 from 'pdfjs-dist/cmaps/UniGB-UTF16-H.bcmap';
import utf16Vertical from 'pdfjs-dist/cmaps/UniGB-UTF16-V.bcmap';
import scanDecoder from 'pdfjs-dist/wasm/jbig2.wasm';
import photoDecoder from 'pdfjs-dist/wasm/openjpeg.wasm';

/** Files that the PDF library requests by name if a document needs them. */
const pdfAssets: Record<string, number> = {
  // For Chinese text whose font is not part of the document, as in insurance policies.
  'GBK-EUC-H.bcmap': gbkEuc,
  'GBK-EUC-V.bcmap': gbkEucVertical,
  'GBKp-EUC-H.bcmap': gbkp,
  'UniGB-UCS2-H.bcmap': ucs2,
  'UniGB-UCS2-V.bcmap': ucs2Vertical,
  'UniGB-UTF16-H.bcmap': utf16,
  'UniGB-UTF16-V.bcmap': utf16Vertical,
  'Adobe-GB1-UCS2.bcmap': cidToUnicode,
  // For compressed scans.
  'jbig2.wasm': scanDecoder,
  'openjpeg.wasm': photoDecoder,
};

/** Returns the URI of a file. Rejects if the app does not include it. */
export async function loadPdfAssetUri(name: string) {
  if (!(name in pdfAssets)) throw new Error(`Unknown file of the PDF library: ${name}`);
  const asset = await Asset.fromModule(pdfAssets[name]).downloadAsync();
  return asset.localUri ?? asset.uri;
}
