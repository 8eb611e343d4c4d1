import { StyleSheet } from 'react-native';

import { Colors } from '@/app/theme';
import { parseFormatNum } from '@/app/utils';
import { LabelRows, SectionCard } from '@/common';

import type { ApplyRecord } from '../application';
import { type Payment, premiumWithTax } from '../applyDetail';

import { holder } from './SeeApplyFacts';

/** Shows an application's policy holder, insurer and amount to pay. */
export const PremiumToPay = ({ record, payment }: { record: ApplyRecord; payment?: Payment | null }) => (
  <SectionCard>
    <LabelRows
      placeholder="--"
      labelStyle={styles.strong}
      rows={[['保费+税费(元)', parseFormatNum(payment ? premiumWithTax(payment) : record.totalAmount)]]}
    />
    <LabelRows
      placeholder="--"
      rows={[...holder(record), ['保险类型', record.insuranceType?.name], ['保险公司', record.insuranceEnterpriseName]]}
    />
  </SectionCard>
);

const styles = StyleSheet.create({ strong: { fontWeight: 'bold', color: Colors.text6 } });
