import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { type MenuNode, store, useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture, type PictureName } from '@/images';

import { openEntry } from './openEntry';

type TileProps = {
  background: PictureName;
  word: PictureName;
  text: string;
  entry?: MenuNode;
  /** Set if the entry can't be opened: the text that says so and, optionally, what a tap does instead. */
  closed?: { text: string; onPress?: () => void };
  tall?: boolean;
};

const Tile = ({ background, word, text, entry, closed, tall }: TileProps) => (
  <Touchable
    accessibilityRole="button"
    disabled={closed && !closed.onPress}
    onPress={closed?.onPress ?? (() => openEntry(entry))}
    style={[styles.tile, tall ? styles.tall : styles.short]}
  >
    <Picture name={background} width="100%" height="100%" style={styles.background} />
    {closed ? null : <Picture name={word} height={px2dp(44)} style={styles.word} />}
    <Text style={styles.text}>{closed?.text ?? text}</Text>
  </Touchable>
);

const isOff = { text: '敬请期待' };
const unknown = {
  loading: { text: '加载中...' },
  failed: { text: '加载失败\n点击重试', onPress: store.retryFailedRequests },
};

/**
 * Tiles for fuel cards, insurance and finance. The platform can switch the last two on and off for each app version.
 */
export const ServiceTiles = observer(function ServiceTiles({ entries }: { entries: MenuNode[] }) {
  const { appVersionOperationMap, operationsLoadState } = useStore().basicStore;
  const [oil, insurance, finance] = entries;
  function closed(operation: string) {
    if (operationsLoadState) return unknown[operationsLoadState];
    return (appVersionOperationMap[operation]?.state ?? 2) === 2 ? isOff : undefined;
  }
  return (
    <View style={styles.tiles}>
      <Tile tall background="homeOilBg" word="yyText" text="电子油卡" entry={oil} />
      <View style={styles.column}>
        <Tile
          background="homeJrBg"
          word="bxText"
          text="车辆保险"
          entry={insurance}
          closed={closed('insurance_qvapp_home')}
        />
        <Tile
          background="homeBxBg"
          word="jrText"
          text="融资周转"
          entry={finance}
          closed={closed('financial_qvapp_home')}
        />
      </View>
    </View>
  );
});

const gap = px2dp(16);
const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', gap, marginHorizontal: px2dp(24), marginBottom: px2dp(24) },
  column: { flex: 1, gap },
  tile: { padding: px2dp(24), borderRadius: px2dp(16), overflow: 'hidden' },
  tall: { flex: 1 },
  short: { height: px2dp(144) },
  word: { alignSelf: 'flex-start' },
  background: { position: 'absolute', top: 0, left: 0 },
  text: { marginTop: px2dp(8), fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text4 },
});
