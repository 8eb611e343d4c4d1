/*
 * Turns a list of photo fields into a titled card with one picture item per field. The card keeps
 * no state: an item shows the file id found in `photos` under its field's key, and a tap passes
 * that same key to `selectImg`. A new picture appears once the parent passes changed `photos`.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { SectionCard, Text } from '@/common';

import { CertiImageItem } from '../certificates/CertiImageItem';
import type { ExamplePictureName } from '../certificates/ExamplePicture';

/**
 * The key is the React key, the index into `photos` and the argument of `selectImg`, so it must be
 * unique within a card.
 */
export type DocumentPhotoField<Key extends string> = { key: Key; title: string; example: ExamplePictureName };

type DocumentCardProps<Key extends string> = {
  title: string;
  /**
   * An empty string counts as no note.
   */
  note?: string;
  photoFields: readonly DocumentPhotoField<Key>[];
  /** File ids and the function to take a photo, both from `useCertificatePhotos`. */
  photos: Partial<Record<Key, string>>;
  selectImg: (key: Key) => unknown;
};

/** A card with the pages of one required document, two per row. */
export const DocumentCard = <Key extends string>({
  title,
  note,
  photoFields,
  photos,
  selectImg,
}: DocumentCardProps<Key>) => (
  <SectionCard title={title}>
    {note ? <Text style={styles.note}>{note}</Text> : null}
    <View style={styles.photoRow}>
      {photoFields.map((photoField) => (
        <CertiImageItem
          key={photoField.key}
          title={photoField.title}
          type={photos[photoField.key]}
          exempleImg={photoField.example}
          addType="edit"
          isTitled
          selectImg={() => selectImg(photoField.key)}
          style={styles.photo}
        />
      ))}
    </View>
  </SectionCard>
);

const styles = StyleSheet.create({
  note: { marginBottom: px2dp(16), fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text3 },
  photoRow: { flexDirection: 'row', justifyContent: 'space-between' },
  photo: { width: px2dp(318) },
});
