/*
 * Turns the items of a submitted report into label rows. Items with pictures or videos become
 * thumbnails, and all others become text. An item without content keeps its row, with undefined in
 * place of the content.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { px2dp } from '@/app/theme';
import { fileUrlOf, type LabelRow, QVVideoViewer, toAttachedFiles, Upload } from '@/common';

import { type AnnexItem, isFileItem, isVideoItem } from './records';

/** The files of an item as thumbnails. A tap opens them. */
function Files({ item }: { item: AnnexItem }) {
  // Doubles as the viewer's open state: an empty string keeps it closed. The hook has to stay
  // above the early return for pictures, because React needs the same hooks in each render.
  const [videoUrl, setVideoUrl] = useState('');
  const uploadProps = {
    type: 'view',
    fileList: toAttachedFiles(item.fileUrl),
    itemStyle: styles.tile,
    style: styles.files,
  };
  if (!isVideoItem(item)) return <Upload {...uploadProps} preview />;
  return (
    <>
      <Upload {...uploadProps} selectType="video" onTouchImage={({ fileId }) => setVideoUrl(fileUrlOf(fileId))} />
      <QVVideoViewer visible={Boolean(videoUrl)} source={{ uri: videoUrl }} closeIcon onClose={() => setVideoUrl('')} />
    </>
  );
}

/** Returns the items that were submitted with a report, as rows for the report's page. */
export const toAnnexRows = (items?: readonly AnnexItem[] | null): LabelRow[] =>
  (items ?? []).map((item) => {
    const { itemName = '', fileUrl, value, unit } = item;
    if (isFileItem(item)) return [itemName, fileUrl ? <Files item={item} /> : undefined];
    // A value of "12" with the unit "kg" gives "12kg".
    return [itemName, value ? `${value}${unit ?? ''}` : undefined];
  });

const styles = StyleSheet.create({
  files: { width: 'auto', flex: 1, justifyContent: 'flex-end' },
  tile: { width: px2dp(100), height: px2dp(100), marginLeft: px2dp(12), marginRight: 0, marginBottom: px2dp(8) },
});
