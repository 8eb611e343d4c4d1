/*
 * Renders one logistics contract as a card that opens `ContractDetailSalesman` for its
 * `contractOfflineId`. The `speed` text is used twice: unchanged beside the contract number, and
 * through `toPercent` as the height of the bar. Without it, both are left out.
 */
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, listCard, px2dp } from '@/app/theme';
import type { LogisticsContractRow } from '@/business/contracts/apiTypes';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

/**
 * `parseFloat` reads the leading number and ignores what follows, so '45.5%' gives 45.5. The
 * result is kept from 0 to 100: '120%' gives 100. Text without a leading number gives NaN, which
 * `Math.max` would pass on, so `|| 0` replaces it first.
 */
const toPercent = (speed: string) => Math.min(100, Math.max(0, parseFloat(speed) || 0));

/** A logistics contract in a list, with a bar that shows how much of the cargo has been transported. */
export const LogisticsContractItem = ({ contract }: { contract: LogisticsContractRow }) => {
  const { contractOfflineId, speed } = contract;
  return (
    <Touchable onPress={() => goTo('ContractDetailSalesman', { id: contractOfflineId })} style={styles.card}>
      <Picture name="iconPdfGray" />
      <View style={styles.content}>
        <Text numberOfLines={1} style={styles.name}>
          {contract.contractName}
        </Text>
        <Text numberOfLines={1} style={styles.text}>
          {contract.cargoOwnerName}
        </Text>
        <Text style={styles.text}>
          {contract.contractNo}
          {speed ? `  |  进度：${speed}` : ''}
        </Text>
      </View>
      {speed ? (
        <View style={styles.track}>
          <View style={[styles.progress, { height: `${toPercent(speed)}%` }]} />
        </View>
      ) : null}
    </Touchable>
  );
};

/**
 * The bar fills from the bottom, because `flex-end` puts `progress` at the lower end of `track`.
 * Its percentage height needs the track's fixed height: 50% fills half of `px2dp(120)`.
 */
const styles = StyleSheet.create({
  card: { ...listCard, flexDirection: 'row', alignItems: 'center', gap: px2dp(20), padding: px2dp(24) },
  content: { flex: 1, gap: px2dp(8) },
  name: { fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  text: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text4 },
  track: {
    width: px2dp(10),
    height: px2dp(120),
    justifyContent: 'flex-end',
    borderRadius: px2dp(5),
    overflow: 'hidden',
    backgroundColor: Colors.fill4,
  },
  progress: { width: '100%', backgroundColor: Colors.primary4 },
});
