import { StyleSheet, View } from 'react-native';

import { CashierHeader } from './components/CashierHeader';
import { CashierResult } from './components/CashierResult';
import { useCashier } from './context';

/**
 * Returns a view that confirms a change, such as a new bank card or password. "完成", the header's arrow and the phone's
 * back button all do the same.
 */
const createResultView = (title: string, text: string, leavesCashierDesk = false) =>
  function ResultView() {
    const { initialViewName, viewGoBack, viewReset } = useCashier();
    // `PaySuccess` can also show that the order is still unpaid. A user who then links a card or sets a password wants
    // to pay, so return to the payment methods (`Cashier`), not to that result.
    const homeViewName = initialViewName === 'PaySuccess' ? 'Cashier' : initialViewName;
    function leaveView() {
      if (leavesCashierDesk && homeViewName !== 'Cashier') viewGoBack();
      else viewReset(homeViewName as 'Cashier');
    }
    return (
      <View style={styles.page}>
        <CashierHeader title={title} onLeftMenuPress={leaveView} />
        <CashierResult tipsLabel={text} buttonLabel="完成" onPress={leaveView} />
      </View>
    );
  };

export const EnterpriseSignSuccess = createResultView('签约成功', '签约成功');
export const IndividualSigningSuccess = createResultView('签约结果', '签约成功');
export const AddBankCardSuccess = createResultView('新增结果', '新增成功');
export const UnboundSuccess = createResultView('解绑结果', '解绑成功');
export const ModifyPasswordSuccess = createResultView('修改结果', '设置成功', true);

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: '#FFF' } });
