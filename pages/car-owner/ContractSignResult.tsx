/*
 * Ends the signing of a contract with two ways on. The return button and the back key both run
 * `handleBack`, which gives `leaveSignedContract` the `routerFrom` that this page received. The
 * other button opens the contract and passes the same value on as `signedFrom`, because
 * `routerFrom` is then 'contractFeedback'.
 */
import { StyleSheet } from 'react-native';

import { useBackKey } from '@/app/host';
import { goTo, type ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { ResultPage, Text } from '@/common';

import { leaveSignedContract } from './contracts';

/** Confirms that a contract is signed, and shows the hash that proves it. */
export function ContractSignResult({ route }: ScreenProps<'ContractSignResult'>) {
  const { data, routerFrom } = route.params;
  const handleBack = () => leaveSignedContract(routerFrom);
  // 4 is also what the contract list passes to this page for a signed row, whose own code is 3.
  const openContract = () =>
    goTo('ContractDetail', { routerFrom: 'contractFeedback', contractStatus: 4, data, signedFrom: routerFrom });
  useBackKey(handleBack);
  return (
    <ResultPage
      isBackDisabled
      headerTitle="申请结果"
      picture="iconBigSuccessGreen"
      title="签署成功"
      text={['合同已完成在Velmor区块链上的安全存证', '存证哈希值']}
      buttons={[
        { text: '查看合同', onClick: openContract },
        { text: '返回', onClick: handleBack },
      ]}
    >
      <Text selectable style={styles.hash}>
        {data.hashCode}
      </Text>
    </ResultPage>
  );
}

const styles = StyleSheet.create({
  hash: {
    width: px2dp(460),
    marginTop: px2dp(8),
    fontSize: px2dp(28),
    lineHeight: px2dp(42),
    color: Colors.text3,
    textAlign: 'center',
    textDecorationLine: 'underline',
  },
});
