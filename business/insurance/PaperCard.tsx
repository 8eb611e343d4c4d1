/*
 * Renders the pages of one document from a typed list of papers, leaving storage and photo taking
 * to the parent. Each paper's key selects its file id from `photos` and comes back through
 * `selectImg` on a tap, so the parent knows which page to replace.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { SectionCard, Text } from '@/common';

import { CertiImageItem } from '../certificates/CertiImageItem';
import type { ExamplePage } from '../certificates/ExamplePicture';

/**
 * `Key` ties the papers to `photos` and `selectImg` at compile time. `example` is passed on to the
 * picture item.
 */
export type Paper<Key extends string> = { key: Key; title: string; example: ExamplePage };

type PaperCardProps<Key extends string> = {
  title: string;
  note?: string;
  /**
   * Rendered in array order. A key without an entry in `photos` passes undefined as the item's
   * file.
   */
  papers: readonly Paper<Key>[];
  /** File ids and the function to take a photo, both from `useCertificatePhotos`. */
  photos: Partial<Record<Key, string>>;
  selectImg: (key: Key) => unknown;
};

/** A card with the pages of one required document, two per row. */
export const PaperCard = <Key extends string>({ title, note, papers, photos, selectImg }: PaperCardProps<Key>) => (
  <SectionCard title={title}>
    {note ? <Text style={styles.note}>{note}</Text> : null}
    <View style={styles.papers}>
      {papers.map((paper) => (
        <CertiImageItem
          key={paper.key}
          title={paper.title}
          type={photos[paper.key]}
          exempleImg={paper.example}
          addType="edit"
          isTitled
          selectImg={() => selectImg(paper.key)}
          style={styles.paper}
        />
      ))}
    </View>
  </SectionCard>
);

const styles = StyleSheet.create({
  note: { marginBottom: px2dp(16), fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text3 },
  papers: { flexDirection: 'row', justifyContent: 'space-between' },
  paper: { width: px2dp(318) },
});
