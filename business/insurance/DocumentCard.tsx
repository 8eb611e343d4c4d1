import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { SectionCard, Text } from '@/common';

import { CertiImageItem } from '../certificates/CertiImageItem';
import type { ExamplePictureName } from '../certificates/ExamplePicture';

export type DocumentPageField<Key extends string> = { key: Key; title: string; example: ExamplePictureName };

type DocumentCardProps<Key extends string> = {
  title: string;
  note?: string;
  pages: readonly DocumentPageField<Key>[];
  /** File ids and the function to take a photo, both from `useCertificatePhotos`. */
  photos: Partial<Record<Key, string>>;
  selectImg: (key: Key) => unknown;
};

/** A card with the pages of one required document, two per row. */
export const DocumentCard = <Key extends string>({ title, note, pages, photos, selectImg }: DocumentCardProps<Key>) => (
  <SectionCard title={title}>
    {note ? <Text style={styles.note}>{note}</Text> : null}
    <View style={styles.pages}>
      {pages.map((page) => (
        <CertiImageItem
          key={page.key}
          title={page.title}
          type={photos[page.key]}
          exempleImg={page.example}
          addType="edit"
          isTitled
          selectImg={() => selectImg(page.key)}
          style={styles.page}
        />
      ))}
    </View>
  </SectionCard>
);

const styles = StyleSheet.create({
  note: { marginBottom: px2dp(16), fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text3 },
  pages: { flexDirection: 'row', justifyContent: 'space-between' },
  page: { width: px2dp(318) },
});
