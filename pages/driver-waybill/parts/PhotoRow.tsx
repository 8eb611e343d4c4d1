/*
 * Draws one row of the photo album for photos from two sources: records kept on the phone and
 * records from the platform. The two shapes name their fields differently, so the row first finds
 * out which one it has and then picks the plate, time and image address to match. It keeps no
 * state: the selection comes in as a prop, and taps go back through callbacks.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import type { WatermarkPhotoRecord } from '@/app/host';
import { Colors, listCard, px2dp } from '@/app/theme';
import { Check, fileUrlOf, QVImage, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import type { PlatformPhoto } from '../apiTypes';

export type AlbumPhoto = PlatformPhoto | WatermarkPhotoRecord;

/**
 * The presence of the `filePath` key decides, whatever its value, so a platform photo must not
 * carry a key of that name.
 */
export const isLocalPhoto = (photo: AlbumPhoto): photo is WatermarkPhotoRecord => 'filePath' in photo;
/**
 * The album uses this id as React key and to compare selected photos, so it must be unique across
 * both sources together.
 */
export const idOf = (photo: AlbumPhoto) => (isLocalPhoto(photo) ? photo.imageId : photo.id);

const timeFormat = 'YYYY年MM月DD日 HH:mm:ss';
/** Formats the time of a photo. The platform sends times in two formats. */
const formatUploadTime = (time = '') => {
  // This text is already formatted, so only its gaps are evened out: '2026年12月23日  08:00:00' with
  // two spaces becomes the same text with one.
  if (time.includes('年')) return time.replace(/\s+/g, ' ');
  // An empty time stays empty, because dayjs would turn it into "Invalid Date".
  return time && dayjs(time).format(timeFormat);
};

type PhotoRowProps = {
  photo: AlbumPhoto;
  /** Whether the photo is selected; undefined if photos can only be viewed. */
  isSelected?: boolean;
  showsUploadState?: boolean;
  onToggle: () => unknown;
  onOpen: (url?: string) => unknown;
};

/** Shows a watermark photo with its plate, place and time. */
export function PhotoRow({ photo, isSelected, showsUploadState, onToggle, onOpen }: PhotoRowProps) {
  const isLocal = isLocalPhoto(photo);
  const plate = isLocal ? photo.carNum : photo.carNo;
  // A local time is text that holds Unix seconds, whereas the platform's time is a date text.
  const time = isLocal
    ? dayjs.unix(Number.parseInt(photo.time, 10)).format(timeFormat)
    : formatUploadTime(photo.uploadTime);
  // Without a selection state the row ignores taps and has no checkbox, but the image keeps its
  // own click handler, so the photo can still be opened.
  return (
    <Touchable disabled={isSelected === undefined} onPress={onToggle} style={styles.row}>
      {isSelected === undefined ? null : <Check checked={isSelected} onCheck={onToggle} />}
      <QVImage
        source={{ uri: isLocal ? photo.filePath : fileUrlOf(photo.pictureId, 202) }}
        resizeMode="cover"
        onClick={onOpen}
        style={styles.photo}
      />
      <View style={styles.texts}>
        <View style={styles.head}>
          <Text numberOfLines={1} style={styles.plate}>
            {plate || '未填写车牌'}
          </Text>
          {showsUploadState ? (
            <>
              <Picture name={isLocal ? 'iconUploadRed' : 'iconUploadGray'} size={px2dp(32)} />
              <Text style={[styles.note, isLocal && styles.redText]}>{isLocal ? '未上传' : '已上传'}</Text>
            </>
          ) : null}
        </View>
        <Text numberOfLines={2} style={styles.address}>
          {photo.address}
        </Text>
        <Text style={styles.note}>{time}</Text>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { ...listCard, flexDirection: 'row', alignItems: 'center', gap: px2dp(20), padding: px2dp(20) },
  photo: { borderRadius: px2dp(8) },
  texts: { flex: 1, gap: px2dp(12) },
  head: { flexDirection: 'row', alignItems: 'center', gap: px2dp(6) },
  plate: { flex: 1, fontSize: px2dp(32), fontWeight: 'bold', color: Colors.text6 },
  address: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text5 },
  note: { fontSize: px2dp(24), color: Colors.text3 },
  redText: { color: Colors.danger4 },
});
