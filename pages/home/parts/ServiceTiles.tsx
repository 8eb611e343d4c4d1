/*
 * Lays out one tall tile beside two stacked short ones and decides for the short ones whether they
 * can be opened. That decision comes from the feature flags in `basicStore`: first whether they
 * have loaded, then the state of the single operation. As an observer, the component updates when
 * these values change. A tile without an unavailable state hands its menu entry to `openEntry`.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { type MenuNode, store, useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture, type PictureName } from '@/images';

import { openEntry } from './openEntry';

type TileProps = {
  background: PictureName;
  titlePicture: PictureName;
  text: string;
  entry?: MenuNode;
  /** Set if the entry can't be opened: the text that says so and, optionally, what a tap does instead. */
  unavailableState?: { text: string; onPress?: () => void };
  isTall?: boolean;
};

/**
 * An unavailable state replaces the text and hides the title picture. With its own `onPress`, the
 * tile stays tappable and runs that instead of opening the entry. Without one, the tile is
 * disabled.
 */
const Tile = ({ background, titlePicture, text, entry, unavailableState, isTall }: TileProps) => (
  <Touchable
    accessibilityRole="button"
    disabled={unavailableState && !unavailableState.onPress}
    onPress={unavailableState?.onPress ?? (() => openEntry(entry))}
    style={[styles.tile, isTall ? styles.tallTile : styles.shortTile]}
  >
    <Picture name={background} width="100%" height="100%" style={styles.background} />
    {unavailableState ? null : <Picture name={titlePicture} height={px2dp(44)} style={styles.titlePicture} />}
    <Text style={styles.text}>{unavailableState?.text ?? text}</Text>
  </Touchable>
);

const comingSoonState = { text: '敬请期待' };
/**
 * The keys are the values of `featureFlagsLoadState` that mean the flags can't be used yet. Only
 * `failed` reacts to a tap.
 */
const unavailableStates = {
  loading: { text: '加载中...' },
  failed: { text: '加载失败\n点击重试', onPress: store.retryFailedRequests },
};

/**
 * Tiles for fuel cards, insurance and finance. The platform can switch the last two on and off for each app version.
 */
export const ServiceTiles = observer(function ServiceTiles({ entries }: { entries: MenuNode[] }) {
  const { appVersionOperationMap, featureFlagsLoadState } = useStore().basicStore;
  // Entries are matched by position, so the caller must keep this order. If one is absent, its
  // tile still shows, and `openEntry` handles the tap without an entry.
  const [fuelCardEntry, insuranceEntry, financeEntry] = entries;
  function getUnavailableState(operation: string) {
    // Must come before the flag check. Otherwise, flags that are still loading would look like
    // features that are switched off.
    if (featureFlagsLoadState) return unavailableStates[featureFlagsLoadState];
    // A missing operation counts as state 2, so an unknown feature stays closed. For example, no
    // record or state 2 gives the "coming soon" text, while state 1 gives undefined and the tile
    // opens.
    return (appVersionOperationMap[operation]?.state ?? 2) === 2 ? comingSoonState : undefined;
  }
  return (
    <View style={styles.tiles}>
      <Tile isTall background="homeOilBg" titlePicture="yyText" text="电子油卡" entry={fuelCardEntry} />
      <View style={styles.column}>
        <Tile
          background="homeJrBg"
          titlePicture="bxText"
          text="车辆保险"
          entry={insuranceEntry}
          unavailableState={getUnavailableState('insurance_qvapp_home')}
        />
        <Tile
          background="homeBxBg"
          titlePicture="jrText"
          text="融资周转"
          entry={financeEntry}
          unavailableState={getUnavailableState('financial_qvapp_home')}
        />
      </View>
    </View>
  );
});

/**
 * Used between the columns and between the short tiles. The short tiles add up to 144 + 16 + 144 =
 * 304 before scaling, and the tall tile stretches to that height.
 */
const gap = px2dp(16);
const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', gap, marginHorizontal: px2dp(24), marginBottom: px2dp(24) },
  column: { flex: 1, gap },
  tile: { padding: px2dp(24), borderRadius: px2dp(16), overflow: 'hidden' },
  tallTile: { flex: 1 },
  shortTile: { height: px2dp(144) },
  titlePicture: { alignSelf: 'flex-start' },
  background: { position: 'absolute', top: 0, left: 0 },
  text: { marginTop: px2dp(8), fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text4 },
});
