/*
 * Connects one end of a contract's route to the shared `PlaceLine`. Both ends use the same code,
 * because field names are composed with the suffix `From` or `To`. The row stores nothing itself
 * and reports presses and street input to its parent. The address book is available once the
 * contract has a customer.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import type { TransportContract } from '@/business/contracts/apiTypes';
import { PlaceLine } from '@/business/freight';
import { Picture } from '@/images';

import type { RouteEndpoint } from '../contract';

type ContractAddressRowProps = {
  /**
   * Completes field names such as `cityFrom` or `cityTo`, so its values must match those suffixes
   * exactly.
   */
  routeEndpoint: RouteEndpoint;
  detail: TransportContract;
  /** Whether places are selected on the map. */
  curVersionCode: boolean;
  /** Opens the region picker, or the map. */
  changeAddressVisible: () => unknown;
  /** Opens the customer's addresses. */
  toSelectAddress: () => unknown;
  onStreetChange: (street: string) => void;
};

/** The place where a contract's goods are loaded or unloaded. */
export function ContractAddressRow({ routeEndpoint, detail, curVersionCode, ...props }: ContractAddressRowProps) {
  const isStart = routeEndpoint === 'From';
  // Without a city the region counts as unselected, even if a province is set: 云南省 alone gives an
  // empty string. `join` turns a missing district into nothing.
  const region = detail[`city${routeEndpoint}`]
    ? [detail[`province${routeEndpoint}`], detail[`city${routeEndpoint}`], detail[`district${routeEndpoint}`]].join('')
    : '';
  return (
    <View style={styles.row}>
      <Picture name={isStart ? 'iconZhuang' : 'iconXie'} size={px2dp(44)} />
      <PlaceLine
        kind={isStart ? 1 : 2}
        region={region}
        street={
          curVersionCode ? detail[`addressDetails${routeEndpoint}Alias`] : detail[`addressDetails${routeEndpoint}`]
        }
        usesMap={curVersionCode}
        canUseAddressBook={Boolean(detail.custId)}
        onPlacePress={props.changeAddressVisible}
        onAddressBookPress={props.toSelectAddress}
        onStreetChange={props.onStreetChange}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: px2dp(144),
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: px2dp(32),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
    backgroundColor: Colors.fill1,
  },
});
