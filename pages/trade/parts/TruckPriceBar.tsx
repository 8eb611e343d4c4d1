/*
 * Renders a bar with a price on the left and, on the right, a button that either runs the caller's
 * action or opens another page, depending on the login state in the user store.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { Button, Text } from '@/common';

import { formatTenThousands } from '../mallTrucks';

/**
 * `click` runs only for a logged-in user, so the caller needs no login check for it. An empty
 * `btnText` gets the default text too, because the fallback uses `||`.
 */
type TruckPriceBarProps = { originalPrice?: number | null; click: () => unknown; btnText?: string };

/**
 * Shows the price of a truck, with a button for interested users. If the user is not logged in, the button opens the
 * login page.
 */
export const TruckPriceBar = observer(function TruckPriceBar({ originalPrice, click, btnText }: TruckPriceBarProps) {
  // Read during render so that `observer` tracks it: after a login the bar renders again, and the
  // button's handler sees the new token.
  const { tokenId } = useStore().userStore;
  return (
    <View style={styles.bar}>
      <Text style={styles.label}>
        {'指导价:\u00A0'}
        <Text style={styles.price}>
          ¥<Text style={styles.number}>{formatTenThousands(originalPrice)}</Text>万
        </Text>
      </Text>
      <Button.Submit
        text={btnText || '联系我们'}
        onClick={() => (tokenId ? click() : goTo('LoginView'))}
        boxStyle={styles.button}
        btnTextStyle={styles.buttonText}
      />
    </View>
  );
});

/**
 * The button's radius of 42 is half its height of 84, which makes its ends round.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: px2dp(16),
    paddingHorizontal: px2dp(32),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
    backgroundColor: Colors.fill1,
  },
  label: { fontSize: px2dp(28), color: Colors.text4 },
  price: { fontSize: px2dp(26), color: Colors.danger4 },
  number: { fontSize: px2dp(44), fontWeight: 'bold', color: Colors.danger4 },
  button: { width: px2dp(260), height: px2dp(84), borderRadius: px2dp(42) },
  buttonText: { fontSize: px2dp(30) },
});
