/*
 * Summarises what is due for an application, together with its holder and insurer. The amount is
 * worked out by calculatePremiumWithTax when a payment is given, and otherwise taken from the
 * record's totalAmount, so the card can be drawn without a payment. The holder rows come from
 * createHolderRows, shared with ApplicationStageDetails.
 */
import { StyleSheet } from 'react-native';

import { Colors } from '@/app/theme';
import { parseFormatNum } from '@/app/utils';
import { LabelRows, SectionCard } from '@/common';

import type { ApplicationRecord } from '../apiTypes';
import { calculatePremiumWithTax, type Payment } from '../applicationDetails';

import { createHolderRows } from './ApplicationStageDetails';

/** Shows an application's policy holder, insurer and amount to pay. */
export const PremiumToPay = ({ record, payment }: { record: ApplicationRecord; payment?: Payment }) => (
  <SectionCard>
    <LabelRows
      placeholder="--"
      labelStyle={styles.boldText}
      rows={[['保费+税费(元)', parseFormatNum(payment ? calculatePremiumWithTax(payment) : record.totalAmount)]]}
    />
    <LabelRows
      placeholder="--"
      rows={[
        ...createHolderRows(record),
        ['保险类型', record.insuranceType?.name],
        ['保险公司', record.insuranceEnterpriseName],
      ]}
    />
  </SectionCard>
);

const styles = StyleSheet.create({ boldText: { fontWeight: 'bold', color: Colors.text6 } });
