import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { Colors, phoneFont } from '@/app/theme';

import { toBase64 } from '../../device/blobs';
import { withTimeout } from '../../withTimeout';
import type { PdfViewProps } from '../types';
import { useDomPage } from '../useDomPage';

import { LoadedWebPage } from './LoadedWebPage';
import { loadPdfAssetUri } from './pdfAssets';
import PdfViewerPage from './PdfViewerPage';
import { readDocument, tooLargeError } from './readDocument';

/**
 * Reads a file that the PDF library needs for some documents, such as a decoder for scans. These files are bundled with
 * the app.
 */
const readAsset = (name: string) =>
  withTimeout(180_000, async (signal) => {
    const reply = await fetch(await loadPdfAssetUri(name), { signal });
    // Files on the phone have status 0.
    if (!reply.ok && reply.status !== 0)
      throw new Error(`Loading a file of the PDF library failed with status ${reply.status}.`);
    return toBase64(await reply.blob());
  });

/**
 * Number of attempts to show a document. If the system kills the page for lack of memory each time, the user has to tap
 * to try again.
 */
const maxAttempts = 3;

/** Shows a PDF document. The app loads it, because the view's own page can't send requests to other servers. */
export function PdfView({ url, style, onDrawn, showsWebPages }: PdfViewProps) {
  const page = useDomPage();
  const [openCountAtReset, setOpenCountAtReset] = useState(0);
  const [tooLargeUrl, setTooLargeUrl] = useState('');
  const [webPage, setWebPage] = useState({ url: '', html: '' });
  async function loadDocument(documentUrl: string) {
    // When the user opens a contract (`showsWebPages`), ignore the cache: the contract may have been corrected. When
    // the web view reloads after Android has killed it (`page.key` is above 0), use the cache.
    const result = await readDocument(documentUrl, showsWebPages && !page.key).catch((error) => {
      if (error === tooLargeError) setTooLargeUrl(documentUrl);
      throw error;
    });
    if ('data' in result) return result.data;
    if (showsWebPages) setWebPage({ url: documentUrl, html: result.html });
    throw new Error('The reply is a web page, not a document.');
  }
  if (webPage.url === url) return <LoadedWebPage {...webPage} style={style} onShown={onDrawn} />;
  if (tooLargeUrl === url) {
    return (
      <View style={[styles.view, styles.failureNotice, style]}>
        <Text allowFontScaling={false} style={styles.text}>
          文件太大，手机打不开，请在电脑上查看
        </Text>
      </View>
    );
  }
  if (page.openCount - openCountAtReset > maxAttempts) {
    return (
      <Pressable style={[styles.view, styles.failureNotice, style]} onPress={() => setOpenCountAtReset(page.openCount)}>
        <Text allowFontScaling={false} style={styles.text}>
          手机内存不足，文件打不开，点击重试
        </Text>
      </Pressable>
    );
  }
  return (
    <View style={[styles.view, style]}>
      <PdfViewerPage
        key={page.key}
        dom={page.dom}
        onOpen={page.onOpen}
        url={url}
        readDocument={loadDocument}
        readAsset={readAsset}
        onDrawn={async () => {
          setOpenCountAtReset(page.openCount);
          onDrawn?.();
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  view: { overflow: 'hidden', backgroundColor: '#EBEBEB' },
  failureNotice: { alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 14, color: Colors.text4, fontFamily: phoneFont },
});
