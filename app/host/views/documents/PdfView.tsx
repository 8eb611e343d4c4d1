import axios, { type AxiosProgressEvent } from 'axios';
import { useState } from 'react';
import { Platform, Pressable, StyleSheet, Text, View } from 'react-native';

import { Colors } from '@/app/theme';

import { toBase64 } from '../../device/blobs';
import { within } from '../../within';
import type { PdfViewProps } from '../types';
import { usePage } from '../usePage';

import { partAddress } from './parts';
import PdfPage from './PdfPage';

/** What the app brings along for some documents. */
const readPart = (name: string) =>
  within(180_000, async (signal) => {
    const reply = await fetch(await partAddress(name), { signal });
    // A file of the phone has no status.
    if (!reply.ok && reply.status !== 0) throw new Error(`The file service answered ${reply.status}.`);
    return toBase64(await reply.blob());
  });

/** Milliseconds without a byte after which a connection is dead. As long as something comes, a scan may take its time. */
const silence = 60_000;

/** On its way into the page a document lies in the memory several times: much more would end the app on a cheap phone. */
const mostBytes = Platform.OS === 'web' ? Infinity : 15_000_000;
const tooLarge = new Error(`The document has more than ${mostBytes} bytes.`);

/** How a document begins, in Base64. What a gateway or a login page sends in its place is not kept. */
const beginning = 'JVBER';

/** Not by the toolkit's own `fetch`, which does not tell how much has come: nothing for long, or too much. */
async function readDocument(address: string) {
  const dead = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isTooLarge = false;
  function listen(progress?: AxiosProgressEvent) {
    clearTimeout(timer);
    timer = setTimeout(() => dead.abort(), silence);
    isTooLarge = Boolean(progress && Math.max(progress.loaded, progress.total ?? 0) > mostBytes);
    if (isTooLarge) dead.abort();
  }
  listen();
  const options = { responseType: 'blob', signal: dead.signal, onDownloadProgress: listen } as const;
  const reply = await axios
    .get<Blob>(address, options)
    .catch((error) => {
      throw isTooLarge ? tooLarge : error;
    })
    .finally(() => clearTimeout(timer));
  const data = await toBase64(reply.data);
  const isWebPage = !data.startsWith(beginning) && String(reply.headers['content-type']).includes('html');
  return { data, isWebPage };
}

const kept = new Map<string, ReturnType<typeof readDocument>>();

/** A document is kept for a moment, for a small view of one is often followed by a large one. */
function readOnce(address: string) {
  const known = kept.get(address);
  if (known) return known;
  const reading = readDocument(address);
  kept.set(address, reading);
  // Once signed, a contract may have another text at the same address.
  const forget = () => kept.delete(address);
  reading.then(({ data }) => (data.startsWith(beginning) ? setTimeout(forget, 30_000) : forget()), forget);
  return reading;
}

/** How often a phone short of memory may end the page before anything of a document is seen. */
const mostTries = 3;

/** Shows a PDF document. The app fetches it, since the page of the view may not ask other servers. */
export function PdfView({ url, style, onDrawn, onWebPage }: PdfViewProps) {
  const page = usePage();
  const [triesBefore, setTriesBefore] = useState(0);
  const [refused, setRefused] = useState('');
  async function read(address: string) {
    const { data, isWebPage } = await readOnce(address).catch((error) => {
      if (error === tooLarge) setRefused(address);
      throw error;
    });
    if (!onWebPage || !isWebPage) return data;
    onWebPage();
    throw new Error('There is a web page, no document.');
  }
  if (refused === url) {
    return (
      <View style={[styles.view, styles.failed, style]}>
        <Text allowFontScaling={false} style={styles.text}>
          文件太大，手机打不开，请在电脑上查看
        </Text>
      </View>
    );
  }
  if (page.times - triesBefore > mostTries) {
    return (
      <Pressable style={[styles.view, styles.failed, style]} onPress={() => setTriesBefore(page.times)}>
        <Text allowFontScaling={false} style={styles.text}>
          手机内存不足，文件打不开，点击重试
        </Text>
      </Pressable>
    );
  }
  return (
    <View style={[styles.view, style]}>
      <PdfPage
        key={page.key}
        dom={page.dom}
        onOpen={page.onOpen}
        url={url}
        readDocument={read}
        readPart={readPart}
        onDrawn={async () => {
          setTriesBefore(page.times);
          onDrawn?.();
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  view: { overflow: 'hidden', backgroundColor: '#EBEBEB' },
  failed: { alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 14, color: Colors.text4 },
});
