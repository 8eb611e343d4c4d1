import { StyleSheet, View } from 'react-native';

import { toBase64 } from '../../device/blobs';
import { within } from '../../within';
import type { PdfViewProps } from '../types';
import { usePage } from '../usePage';

import { partAddress } from './parts';
import PdfPage from './PdfPage';

const read = (address: string) =>
  within(180_000, async (signal) => {
    const reply = await fetch(address, { signal });
    // A file of the phone has no status.
    if (!reply.ok && reply.status !== 0) throw new Error(`The file service answered ${reply.status}.`);
    return toBase64(await reply.blob());
  });

const kept = new Map<string, Promise<string>>();
const mostKept = 4;

/** Documents shown last are kept, for a small view of one is often followed by a large one. */
function readOnce(address: string) {
  const known = kept.get(address) ?? read(address);
  kept.delete(address);
  kept.set(address, known);
  known.catch(() => kept.delete(address));
  if (kept.size > mostKept) kept.delete([...kept.keys()][0]);
  return known;
}

/** Shows a PDF document. The app fetches it, since the page of the view may not ask other servers. */
export function PdfView({ url, style }: PdfViewProps) {
  const page = usePage();
  return (
    <View style={[styles.view, style]}>
      <PdfPage
        key={page.key}
        dom={page.dom}
        onOpen={page.onOpen}
        url={url}
        readDocument={readOnce}
        readPart={async (name) => read(await partAddress(name))}
      />
    </View>
  );
}

const styles = StyleSheet.create({ view: { overflow: 'hidden', backgroundColor: '#EBEBEB' } });
