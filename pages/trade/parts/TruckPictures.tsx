/*
 * Loads a truck's pictures in groups and shows them under a row of tabs, with a full-width preview
 * on tap. Two pieces of state in `TruckPictures` drive the page: the active tab, which filters the
 * groups and decides whether they are shortened, and the previewed file. The child components only
 * display these and report taps back. A tab and the "更多" link in a group's header both go through
 * the same setter, so the link acts as a shortcut to that group's tab.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { Colors, px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import { AppModal, Image, LoadFailed, QVEmpty, Text, Touchable, useServerData } from '@/common';
import { Picture } from '@/images';

import type { PictureGroupRecord } from '../mallTrucks';

import { TruckPicture } from './TruckPicture';

/**
 * Keys are compared with `===`, so a group's id has to be passed around unconverted: 5 and '5'
 * would be different tabs. No group may have the id 0, which is taken by `allGroupsKey`.
 */
type GroupKey = number | string;
/** The key of the tab that shows all groups, with only the first few pictures of each. */
const allGroupsKey = 0;
/**
 * A group with exactly 6 pictures is shown whole, while one with 7 shows 6 and the link to the
 * rest.
 */
const visibleCountWhenTruncated = 6;

/**
 * `text` can be left out for the tab of all groups, which then gets the default label. A group
 * without a name would get the same label.
 */
type GroupChipProps = { text?: string; id: GroupKey; activeKey?: GroupKey; onChangeCate: (id: GroupKey) => unknown };
const GroupChip = ({ text = '全部', id, activeKey = allGroupsKey, onChangeCate }: GroupChipProps) => {
  const isActive = id === activeKey;
  return (
    <Touchable
      accessibilityRole="tab"
      aria-selected={isActive}
      onPress={() => onChangeCate(id)}
      style={[styles.chip, isActive && styles.active]}
    >
      <Text style={[styles.chipText, isActive && styles.activeText]}>{text}</Text>
    </Touchable>
  );
};

/**
 * `onChangeCate` is called with this group's own id. The page then makes it the active tab, which
 * hides the other groups and lifts the limit on this one.
 */
type PictureGroupProps = {
  goodsSubgraphCateVO: PictureGroupRecord;
  activeKey: GroupKey;
  onChangeCate: (id: GroupKey) => unknown;
  onOpen: (file: string) => unknown;
};
function PictureGroup({ goodsSubgraphCateVO, activeKey, onChangeCate, onOpen }: PictureGroupProps) {
  const { id, name, goodsSubgraphVOS } = goodsSubgraphCateVO;
  // A group without pictures may come with null, which is treated as an empty list: the header
  // still appears, with a count of 0.
  const pictures = goodsSubgraphVOS ?? [];
  // Shortening needs both conditions. A group of 9 shows 6 pictures on the tab for all groups and
  // all 9 on its own tab. The count in the header is taken from the full list, so it says 9 either
  // way.
  const isTruncated = pictures.length > visibleCountWhenTruncated && activeKey === allGroupsKey;
  return (
    <View style={styles.group}>
      <View style={styles.header}>
        <Text style={styles.title}>
          {`${name} \u00A0`}
          <Text style={styles.smallText}>{`${pictures.length}张`}</Text>
        </Text>
        {isTruncated ? (
          <Touchable accessibilityRole="button" hitSlop={12} onPress={() => onChangeCate(id)} style={styles.moreButton}>
            <Text style={styles.smallText}>更多</Text>
            <Picture name="iconRightGray" />
          </Touchable>
        ) : null}
      </View>
      <View style={styles.pictures}>
        {(isTruncated ? pictures.slice(0, visibleCountWhenTruncated) : pictures).map((picture, index) => (
          <View key={picture.id} accessibilityLabel={`${name}${index + 1}`} style={styles.cell}>
            <TruckPicture file={picture.picFileId} onClick={() => onOpen(picture.picFileId)} />
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * The whole area is pressable, including the picture itself, so a tap anywhere closes the preview.
 * `onRequestClose` takes the same path, for example for the back button on Android. The image URL
 * is built without the size argument that `TruckPicture` passes for its thumbnails.
 */
const PicturePreview = ({ previewUrl, onChangeModal }: { previewUrl: string; onChangeModal: () => unknown }) => (
  <AppModal animationType="fade" onRequestClose={onChangeModal}>
    <Pressable accessibilityLabel="关闭" onPress={onChangeModal} style={styles.backdrop}>
      <View style={styles.preview}>
        <Image source={{ uri: _.ovImageUrl(previewUrl) }} resizeMode="contain" style={StyleSheet.absoluteFill} />
      </View>
    </Pressable>
  </AppModal>
);

/** A truck's album, divided into groups. The user can select a single group with the tabs above. */
export function TruckPictures({ goodsId }: { goodsId: string }) {
  const [activeKey, setActiveKey] = useState<GroupKey>(allGroupsKey);
  // The preview is mounted only while this holds a file, so clearing it is what closes the
  // preview.
  const [previewedFile, setPreviewedFile] = useState('');
  const {
    data: album,
    loading,
    failed,
    failureReason,
    reload,
  } = useServerData(api.truck.featchCarDetailImg, { goodsId });
  // Empty while the album is loading, so the tabs and groups simply don't appear yet.
  const groups = album?.goodsSubgraphCateVOS ?? [];
  // The filter keeps the original order. On the tab for all groups each one passes; otherwise just
  // those with the active id do.
  const visibleGroups = groups.filter(({ id }) => activeKey === allGroupsKey || id === activeKey);
  // A failed reload doesn't replace an album that is already shown. This return has to stay below
  // the hooks, which must run in the same order on each render.
  if (failed && !album) return <LoadFailed reason={failureReason} onRetry={reload} />;

  // The empty message waits until loading has ended, so it doesn't flash before the groups arrive.
  return (
    <ScrollView>
      <View style={styles.card}>
        <TruckPicture file={album?.picFileId} />
        <View style={styles.text}>
          <Text numberOfLines={1} style={styles.title}>
            {album?.name}
          </Text>
          <Text numberOfLines={3} style={styles.smallText}>
            {album?.details}
          </Text>
        </View>
      </View>
      {groups.length ? (
        <ScrollView
          horizontal
          accessibilityRole="tablist"
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.chips}
        >
          <GroupChip id={allGroupsKey} activeKey={activeKey} onChangeCate={setActiveKey} />
          {groups.map(({ id, name }) => (
            <GroupChip key={id} text={name} id={id} activeKey={activeKey} onChangeCate={setActiveKey} />
          ))}
        </ScrollView>
      ) : null}
      {visibleGroups.map((group) => (
        <PictureGroup
          key={group.id}
          goodsSubgraphCateVO={group}
          activeKey={activeKey}
          onChangeCate={setActiveKey}
          onOpen={setPreviewedFile}
        />
      ))}
      {loading || groups.length ? null : <QVEmpty emptyImg="empty07" desc="暂无图片" boxStyle={styles.empty} />}
      {previewedFile ? <PicturePreview previewUrl={previewedFile} onChangeModal={() => setPreviewedFile('')} /> : null}
    </ScrollView>
  );
}

/**
 * Three cells of 214, two gaps of 20 and the side padding of 64 add up to 746 design pixels, so
 * check this sum before widening anything, or the third picture may wrap. There is no row gap: the
 * space between rows comes from the cell height of 160 around a thumbnail 150 high.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: px2dp(24), padding: px2dp(32), backgroundColor: Colors.fill1 },
  text: { flex: 1, gap: px2dp(8) },
  title: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
  smallText: { fontSize: px2dp(24), lineHeight: px2dp(34), fontWeight: '400', color: Colors.text3 },
  chips: { gap: px2dp(16), paddingHorizontal: px2dp(32), paddingVertical: px2dp(20) },
  chip: {
    height: px2dp(60),
    justifyContent: 'center',
    paddingHorizontal: px2dp(28),
    borderRadius: px2dp(30),
    backgroundColor: Colors.fill5,
  },
  active: { backgroundColor: 'transparent' },
  chipText: { fontSize: px2dp(26), color: Colors.text4 },
  activeText: { color: Colors.primary4 },
  group: { marginBottom: px2dp(20), paddingVertical: px2dp(24), backgroundColor: Colors.fill1 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: px2dp(32) },
  moreButton: { flexDirection: 'row', alignItems: 'center' },
  pictures: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: px2dp(20),
    marginTop: px2dp(16),
    paddingHorizontal: px2dp(32),
  },
  cell: { width: px2dp(214), height: px2dp(160) },
  empty: { marginTop: px2dp(100) },
  backdrop: { flex: 1, justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.2)' },
  // The height is 400/750 of the width. Older browsers don't support `aspectRatio`.
  preview: { paddingTop: `${(400 / 750) * 100}%` },
});
