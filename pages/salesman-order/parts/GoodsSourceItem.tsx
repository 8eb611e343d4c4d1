/*
 * Renders one cargo source as a card that opens `SourceDetail` with the source's id when pressed.
 * `ListCard` supplies the frame and the header, and the owner, goods, places and contact are
 * passed to it as children. The tag depends on `status` converted to a number, so 1 and '1' both
 * show as confirmed, while any other value, including a missing one, shows as unconfirmed.
 */
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';

import type { GoodsSourceRow } from '../goodsSource';

import { formatGoods } from './details';
import { ContactLine, ListCard, PlaceText } from './ListCard';
import { StateTag } from './StateTag';

/** A cargo source in a list. */
export const GoodsSourceItem = ({ source }: { source: GoodsSourceRow }) => (
  <ListCard
    code={source.sourceCode}
    tag={
      Number(source.status) === 1 ? (
        <StateTag name="已确认" variant="green" />
      ) : (
        <StateTag name="未确认" variant="grey" />
      )
    }
    onPress={() => goTo('SourceDetail', { id: source.id })}
  >
    <Text numberOfLines={1} style={styles.owner}>
      {source.ownerName}
    </Text>
    <Text numberOfLines={1} style={styles.goods}>
      {formatGoods(source)}
    </Text>
    <View style={styles.places}>
      <PlaceText kind="load" text={source.startAddress} />
      <PlaceText kind="unload" text={source.endAddress} />
    </View>
    <ContactLine name={source.businessName} mobile={source.businessMobile} />
  </ListCard>
);

/**
 * The gaps between the blocks of the card come from the card style in `ListCard`, not from here.
 */
const styles = StyleSheet.create({
  owner: { fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  goods: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
  places: { gap: px2dp(12), padding: px2dp(20), borderRadius: px2dp(12), backgroundColor: Colors.fill2 },
});
