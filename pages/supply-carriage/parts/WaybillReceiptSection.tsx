/*
 * Shows receipt photos as thumbnails and opens the tapped one in a viewer. The position in
 * `pictures` links the two: a tap stores it, and the viewer starts there. Closing the viewer
 * resets it to null.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import type { WaybillDetails } from '@/business/waybill/waybillDetails';
import { fileUrlOf, QVImage, QVImageViewer, SectionCard, Text } from '@/common';

import { receiptPicturesOf } from '../waybillDetail';

/**
 * The photos of a waybill's receipts. At full size, each photo also shows the kind of receipt and where it was taken.
 */
export function WaybillReceiptSection({ detail, title }: { detail: WaybillDetails; title: string }) {
  // Null means that the viewer is closed. Position 0 is the first photo, so visibility has to be
  // tested against null and not by truthiness.
  const [viewedPictureIndex, setViewedPictureIndex] = useState<number | null>(null);
  // Thumbnails, full-size images and captions all use this list in the same order. Sorting or
  // filtering just one of them would open the wrong photo or show another photo's caption.
  const pictures = receiptPicturesOf(detail);
  // The footer uses the index that the viewer passes in, not the stored one. The `?.` covers an
  // index without a photo, such as 0 in an empty list.
  return (
    <SectionCard title={title}>
      {pictures.length ? (
        <View style={styles.pictures}>
          {pictures.map(({ id }, index) => (
            <QVImage
              key={index}
              source={{ uri: fileUrlOf(id, 240) }}
              width={px2dp(120)}
              height={px2dp(120)}
              resizeMode="cover"
              onClick={() => setViewedPictureIndex(index)}
            />
          ))}
        </View>
      ) : (
        <Text style={styles.empty}>暂无回单信息</Text>
      )}
      <QVImageViewer
        visible={viewedPictureIndex !== null}
        index={viewedPictureIndex ?? 0}
        imageUrls={pictures.map(({ id }) => ({ url: fileUrlOf(id) }))}
        closeIcon
        onClose={() => setViewedPictureIndex(null)}
        renderFooter={(index) => (
          <View style={styles.footer}>
            <Text style={[styles.caption, styles.label]}>{pictures[index]?.label}</Text>
            <Text style={[styles.caption, styles.address]}>{pictures[index]?.addr}</Text>
          </View>
        )}
      />
    </SectionCard>
  );
}

const styles = StyleSheet.create({
  pictures: { flexDirection: 'row', flexWrap: 'wrap', gap: px2dp(16) },
  empty: { fontSize: px2dp(28), lineHeight: px2dp(120), color: Colors.text3, textAlign: 'center' },
  footer: { width: '100%', flexDirection: 'row', padding: px2dp(24), backgroundColor: 'rgba(0,0,0,0.4)' },
  caption: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text1 },
  label: { width: '20%' },
  address: { flex: 1 },
});
