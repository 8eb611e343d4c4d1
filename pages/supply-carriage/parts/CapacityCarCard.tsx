/*
 * Renders one vehicle of a company as a card with its plate, trailer, tags and drivers, and lets
 * the user share it. The cooperation code picks both the label after the plate and its color from
 * two tables with the same kind of keys. Tags are shortened by a separate pure function, which
 * depends on whether the vehicle is a trailer. Missing data leads to a placeholder or to an
 * omitted part, so a sparse record still renders.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, listCard, px2dp } from '@/app/theme';
import type { EnumValue } from '@/app/utils';
import { formatDriver, shareVehicle, showDrivers } from '@/business/vehicles/capacity';
import { ownershipLabels } from '@/business/vehicles/ownership';
import { Button, QVTag, Text } from '@/common';
import { iconAssets } from '@/images';

type Driver = { name?: string; mobile?: string };
/** A vehicle that the company can recommend to others. */
export type CapacityCar = {
  id: string;
  carNo?: string;
  /**
   * The code is looked up in cooperationLabels and cooperationColors.
   */
  coo?: EnumValue | null;
  /** 3 = a rigid truck, which has no trailer. */
  carType?: number;
  trailerNo?: string | null;
  /** The type of the vehicle. `code` is 2 for a trailer. */
  carTypes?: EnumValue | null;
  /**
   * The list, its entries and their names can all be missing. tagNamesOf deals with each of these
   * cases.
   */
  bizCodeToName?: ({ name?: string } | null)[] | null;
  drivers?: Driver[] | null;
};

export const ownVehicleColor = '#61A6FE';
export const franchisedVehicleColor = '#FC891F';
/** How a vehicle belongs to the company. Only here, it can also be a temporary one. */
export const cooperationLabels: Record<string, string> = { ...ownershipLabels, 5: '临时' };
/**
 * A code that has a label but no color here is shown in the color inherited from the plate. A new
 * code in cooperationLabels therefore needs an entry here to stand out.
 */
const cooperationColors: Record<number, string | undefined> = {
  1: ownVehicleColor,
  2: '#A95C00',
  3: franchisedVehicleColor,
  5: '#82DAA9',
};

/**
 * Returns the names of all tags for a trailer. For other vehicles, returns the first two, and an ellipsis if there are
 * more.
 */
export function tagNamesOf({ carTypes, bizCodeToName }: Pick<CapacityCar, 'carTypes' | 'bizCodeToName'>) {
  const tags = bizCodeToName ?? [];
  // A trailer with three tags shows three, and another vehicle with three shows two and the
  // ellipsis. With exactly two, there is no ellipsis.
  const showsAllTags = carTypes?.code === 2 || tags.length <= 2;
  // The cut comes before entries without a name are dropped, so such an entry takes up one of the
  // two places.
  const names = (showsAllTags ? tags : tags.slice(0, 2)).map((tag) => tag?.name).filter((name) => !!name) as string[];
  return showsAllTags ? names : [...names, '. . .'];
}

/** A vehicle with its drivers, and a button to recommend it. */
export function CapacityCarCard({ detail }: { detail: CapacityCar }) {
  // The default for the plate applies to the card and to shareVehicle alike.
  const { id, carNo = '', coo, carType, trailerNo } = detail;
  // After this, the length alone decides: 0 shows 暂无, 1 shows the driver, and more add a link that
  // opens the whole list.
  const drivers = detail.drivers ?? [];
  // Without a cooperation, 0 serves as the key. It has no color in the table.
  const cooperationCode = coo?.code ?? 0;
  const cooperationLabel = cooperationLabels[cooperationCode];
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <Text style={styles.plate}>
          {carNo}
          {cooperationLabel ? (
            <Text style={[styles.cooperation, { color: cooperationColors[cooperationCode] }]}>
              {`(${cooperationLabel})`}
            </Text>
          ) : null}
        </Text>
        {carType === 3 ? null : <Text style={styles.text}>{`挂车: ${trailerNo || '--'}`}</Text>}
      </View>
      <View style={styles.tags}>
        {tagNamesOf(detail).map((name, index) => (
          <QVTag key={index} name={name} />
        ))}
      </View>
      <View style={styles.row}>
        <View style={styles.drivers}>
          <Text style={styles.text}>{`司机：${drivers.length ? formatDriver(drivers[0]) : '暂无 '}`}</Text>
          {drivers.length > 1 ? (
            <Text accessibilityRole="button" onPress={() => showDrivers(drivers)} style={styles.moreLink}>
              更多
            </Text>
          ) : null}
        </View>
        <Button.Submit
          text="一键分享"
          icon={iconAssets.iconShareBlue}
          onClick={() => shareVehicle(id, carNo)}
          boxStyle={styles.shareButton}
          btnTextStyle={styles.shareText}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...listCard, padding: px2dp(24), gap: px2dp(14) },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: px2dp(16) },
  plate: { fontSize: px2dp(34), lineHeight: px2dp(48), fontWeight: 'bold', color: Colors.text6 },
  cooperation: { fontSize: px2dp(28), fontWeight: '400' },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: px2dp(12) },
  drivers: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: px2dp(12) },
  text: { fontSize: px2dp(26), lineHeight: px2dp(40), color: Colors.text4 },
  moreLink: { fontSize: px2dp(26), lineHeight: px2dp(40), color: Colors.primary4, textDecorationLine: 'underline' },
  shareButton: { width: px2dp(200), height: px2dp(68), borderRadius: px2dp(34), backgroundColor: Colors.primary1 },
  shareText: { fontSize: px2dp(26), color: Colors.primary4 },
});
