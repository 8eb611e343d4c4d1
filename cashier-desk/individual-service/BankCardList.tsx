/*
 * Fills BankCardsPage with a delete button for each row and, below the list, a link for changing
 * the transaction password. The delete button unlinks nothing itself: it hands the card to the
 * view that checks the password. No onSelect is passed, so the rows themselves don't react to a
 * press.
 */
import { StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { useCashier } from '../context';

import { BankCardsPage } from './BankCardsPage';
import { formatCardName } from './cards';

/** The user's linked bank cards, with a button to unlink each of them. */
export function BankCardList() {
  const { viewNavigate } = useCashier();
  return (
    <BankCardsPage
      header="银行卡列表"
      renderRight={(card) => (
        <Touchable
          accessibilityRole="button"
          accessibilityLabel={`解绑${formatCardName(card)}`}
          onPress={() => viewNavigate('UnboundCheckPassword', card)}
          style={styles.removeButton}
        >
          <Picture name="iconDeleteGray" size={px2dp(36)} />
        </Touchable>
      )}
      footer={
        <Touchable
          accessibilityRole="link"
          onPress={() => viewNavigate('CheckOriginalPassword')}
          style={styles.changeLink}
        >
          <Text style={styles.changeLinkText}>修改交易密码</Text>
        </Touchable>
      }
    />
  );
}

/**
 * The negative margin cancels the padding on the right (24 - 24 = 0), so the icon keeps its place
 * at the row's inner edge while the touch area is larger than the icon.
 */
const styles = StyleSheet.create({
  removeButton: { padding: px2dp(24), marginRight: px2dp(-24) },
  changeLink: { alignSelf: 'center', padding: px2dp(24) },
  changeLinkText: { fontSize: px2dp(28), color: Colors.primary4 },
});
