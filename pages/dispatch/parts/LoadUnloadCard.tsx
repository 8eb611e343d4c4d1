/*
 * Lists the stops of an order in one card, loading places first and unloading places after them,
 * and offers a button for directions. The two address lists are joined into one array, and the
 * position in it decides the type of a stop and whether a connecting line follows. The card does
 * not open the directions itself but hands the tap to its parent.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { type FreightAddress, regionOf } from '@/business/freight';
import { bizComponents, SectionCard, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import type { Order } from '../orders';

/** The loading and unloading places of the order, with a button for directions to the last unloading place. */
export function LoadUnloadCard({ order, onOpenDirections }: { order: Order; onOpenDirections: () => unknown }) {
  // A missing list counts as empty, so an order without addresses gives a card without stops.
  const stops = [...(order.loadAddress ?? []), ...(order.unLoadAddress ?? [])];
  // Marks the border in the joined list. With 2 loading places and 1 unloading place, indexes 0
  // and 1 get type 1 and index 2 gets type 2, and the line is shown after 0 and 1 but not after
  // the last stop.
  const loadingPlaceCount = order.loadAddress?.length ?? 0;
  // With an alias as the heading, the second line gives region and detailed address. Without one
  // the region moves up to the heading, so the second line has the detailed address alone and the
  // region is not shown twice. The trim removes the space that is left when either contact name or
  // number is missing.
  const renderStop = (stop: FreightAddress) => (
    <View style={styles.stop}>
      <Text style={styles.place}>{stop.addressAlias || regionOf(stop) || '--'}</Text>
      <Text style={styles.smallText}>
        {stop.addressAlias ? regionOf(stop) + (stop.addressDetails ?? '') : stop.addressDetails}
      </Text>
      {stop.linkMan || stop.linkMobile ? (
        <Text style={styles.smallText}>{`${stop.linkMan ?? ''} ${stop.linkMobile ?? ''}`.trim()}</Text>
      ) : null}
    </View>
  );
  return (
    <SectionCard
      title="装卸信息"
      right={
        <Touchable
          accessibilityRole="button"
          hitSlop={10}
          onPress={() => void onOpenDirections()}
          style={styles.directionsButton}
        >
          <Picture name="iconPositionYellow" size={px2dp(28)} />
          <Text style={styles.smallText}>路线导航</Text>
        </Touchable>
      }
    >
      {stops.map((stop, index) => (
        <bizComponents.WaybillLine
          key={index}
          type={index < loadingPlaceCount ? 1 : 2}
          lineIsShow={index < stops.length - 1}
          lineHeight={84}
          sources={stop}
          renderInfoItem={renderStop}
        />
      ))}
    </SectionCard>
  );
}

const styles = StyleSheet.create({
  directionsButton: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
  stop: { gap: px2dp(4) },
  place: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
  smallText: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
});
