/*
 * Lays out two cards in a row: on the left the user's photo, or a camera icon with the title until
 * there is one, and on the right the example. Pressing the left card passes the current file id to
 * the caller, while the right card does not react. Since the example has a place of its own, it
 * stays visible for comparison after the upload.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { fileUrlOf, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import type { CertiImageItemProps } from './CertiImageItem';
import { DocumentPhoto } from './DocumentPhoto';
import { ExamplePicture } from './ExamplePicture';
import { RetakeBadge } from './RetakeBadge';

/**
 * The omitted options have no counterpart in this layout: the title is always shown in an empty
 * card, and the row takes the full width. Without selectImg, a press does nothing.
 */
type CertiSampleImageItemProps = Omit<CertiImageItemProps, 'isOutDate' | 'isTitled' | 'style'>;

/** One page of a certificate next to its example. */
export const CertiSampleImageItem = ({ title, selectImg, type = '', ...props }: CertiSampleImageItemProps) => (
  <View style={styles.row}>
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={title}
      activeOpacity={0.8}
      onPress={() => selectImg?.(type)}
      style={[styles.card, styles.upload]}
    >
      {type ? (
        <DocumentPhoto uri={fileUrlOf(type, 202)} />
      ) : (
        <>
          <Picture name="iconCamera" size={px2dp(64)} />
          <Text style={styles.title}>{title}</Text>
        </>
      )}
      <RetakeBadge addType={props.addType} fileId={type} />
    </Touchable>
    <View style={styles.card}>
      <ExamplePicture name={props.exempleImg} height={202} />
      <View style={styles.label}>
        <Text style={styles.labelText}>示例</Text>
      </View>
    </View>
  </View>
);

/**
 * Both halves share card, so they keep the same size; upload only adds the dashed frame to the
 * left one.
 */
const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', justifyContent: 'space-between' },
  card: {
    width: px2dp(330),
    height: px2dp(202),
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill2,
  },
  upload: { borderWidth: 1, borderStyle: 'dashed', borderColor: Colors.border2 },
  title: { marginTop: px2dp(12), fontSize: px2dp(26), color: Colors.text5, textAlign: 'center' },
  label: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    paddingHorizontal: px2dp(14),
    paddingVertical: px2dp(4),
    borderTopLeftRadius: px2dp(12),
    backgroundColor: 'rgba(0,0,0,0.45)',
  },
  labelText: { fontSize: px2dp(22), color: Colors.text1 },
});
