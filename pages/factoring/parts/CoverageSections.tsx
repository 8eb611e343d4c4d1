/*
 * Builds a read-only view of coverage in which the items are split by group code and each group
 * that has at least one item becomes a section that starts collapsed. It keeps no state, so the
 * result follows directly from the items passed in. An amount comes from insuredAmount, then
 * defaultGrantAmount, then 0, and an insured amount of 0 is kept because ?? skips just null and
 * undefined.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { parseFormatNum } from '@/app/utils';
import { Collapse } from '@/business/insurance';
import { LabelRows, Text } from '@/common';

import { insuranceGroups, type InsuranceItem, isInGroup } from '../insuranceTypes';

/**
 * Unpacked by position, so this depends on the order of insuranceGroups, and reordering that list
 * would swap the sections here.
 */
const [mandatoryGroup, businessGroup, additionalGroup] = insuranceGroups;
const orderedGroups = [businessGroup, mandatoryGroup, additionalGroup];

/** Shows the insurance types of an application and their amounts, by group. */
export const CoverageSections = ({ items }: { items: readonly InsuranceItem[] }) =>
  orderedGroups
    .map(({ code, title }) => ({ title, groupItems: items.filter(isInGroup(code)) }))
    .filter(({ groupItems }) => groupItems.length > 0)
    .map(({ title, groupItems }) => (
      <Collapse key={title} isCollapsed renderLeft={() => <Text style={styles.title}>{title}</Text>}>
        <View style={styles.header}>
          <Text style={styles.caption}>险种类别</Text>
          <Text style={styles.caption}>保障金额(元)</Text>
        </View>
        <LabelRows
          rows={groupItems.map(({ insuranceName, insuredAmount, defaultGrantAmount }) => [
            insuranceName,
            parseFormatNum(insuredAmount ?? defaultGrantAmount ?? 0),
          ])}
        />
      </Collapse>
    ));

const styles = StyleSheet.create({
  title: { fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  header: { flexDirection: 'row', justifyContent: 'space-between', paddingTop: px2dp(12) },
  caption: { fontSize: px2dp(24), lineHeight: px2dp(34), fontWeight: 'bold', color: Colors.text4 },
});
