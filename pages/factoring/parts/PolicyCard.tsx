/*
 * Summarises a policy in a card with its plate number, state, insurer, holder and period of cover.
 * Tapping the card opens the policy's details, and the button does the same unless the caller
 * supplies an action of its own.
 */
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Button, LabelRows, Text, Touchable } from '@/common';

import type { PolicyRecord } from '../apiTypes';

import { PolicyTag } from './PolicyTag';

/**
 * An action replaces the text and the handler of the button together, while a tap elsewhere on the
 * card still opens the details.
 */
type PolicyCardProps = { policy: PolicyRecord; action?: { text: string; onClick: () => unknown } };

/** An insurance policy in a list. A tap opens its details. */
export function PolicyCard({ policy, action }: PolicyCardProps) {
  // Passes the policy number alone, so the details screen does not receive the record shown here.
  const openDetails = () => goTo('FactoringCarInsurancePolicyDetails', { policyNo: policy.policyNo });
  // An empty plate number, like a missing one, reads 新车无车牌, because || also replaces empty
  // strings. Missing dates leave a blank beside 至.
  return (
    <Touchable onPress={openDetails} style={styles.card}>
      <View style={styles.header}>
        <Text style={styles.plate}>{policy.plateNumber || '新车无车牌'}</Text>
        <PolicyTag state={policy.policyState} />
      </View>
      <LabelRows
        rowStyle={styles.row}
        rows={[
          ['保单号:', policy.policyNo],
          ['保险公司:', policy.insuranceEnterpriseName],
          ['投保人:', policy.holdRefName],
          ['保障期限:', `${policy.activeStart ?? ''} 至 ${policy.activeEnd ?? ''}`],
        ]}
      />
      <Button.Submit
        text={action?.text ?? '查看保单'}
        onClick={action?.onClick ?? openDetails}
        boxStyle={styles.button}
        btnTextStyle={styles.buttonText}
      />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { gap: px2dp(12), padding: px2dp(24), borderRadius: px2dp(24), backgroundColor: Colors.fill1 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  plate: { fontSize: px2dp(32), fontWeight: 'bold' },
  row: { paddingVertical: px2dp(6) },
  button: { alignSelf: 'flex-end', width: px2dp(152), height: px2dp(62), borderRadius: px2dp(31) },
  buttonText: { fontSize: px2dp(26) },
});
