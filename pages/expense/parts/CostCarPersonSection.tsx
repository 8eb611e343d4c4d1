/*
 * Shows the vehicle and the person of a cost and lets the user replace either from a searchable
 * sheet. The component stores only which sheet is open. A selection goes to the parent through
 * `onChange`, and the fields show it once the parent passes the updated `detail` back.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { Colors, px2dp } from '@/app/theme';
import { FormSelect, SectionCard, SelectSheet, Text } from '@/common';

import type { CostRecord } from '../costs';

/**
 * Shared by both sheets, which request their lists without paging.
 */
const unpagedListProps = { isPagination: false } as const;
const vehicleListProps = { ...unpagedListProps, ...lists.expense.queryInfoByCarNo };
const personListProps = { ...unpagedListProps, ...lists.expense.queryListDriver };

/**
 * `onChange` receives only the changed fields, so the parent has to merge them into the record.
 */
type CostCarPersonSectionProps = { detail: CostRecord; onChange: (fields: Partial<CostRecord>) => unknown };

/** Fields for the vehicle to which a cost belongs, and for the person who paid. */
export function CostCarPersonSection({ detail, onChange }: CostCarPersonSectionProps) {
  // A single value for both sheets means that at most one can be open; undefined means that both
  // are closed.
  const [visibleSheet, setVisibleSheet] = useState<'car' | 'person'>();
  const close = () => setVisibleSheet(undefined);
  const { carNo, driverName, driverMobile, fleetName } = detail;
  // Each selection replaces the visible text together with its id, because a plate or name with
  // the id of another entry would make the record contradict itself. The person is shown only if
  // both name and phone number are present; otherwise the placeholder appears.
  return (
    <SectionCard title="车辆与人员">
      <FormSelect
        required
        label="车牌号"
        placeholder="无"
        selected={{ value: carNo }}
        onPress={() => setVisibleSheet('car')}
      />
      <FormSelect
        required
        label="费用产生人"
        labelWidth={styles.label}
        placeholder="无"
        selected={{ value: driverName && driverMobile && `${driverName} (${driverMobile})` }}
        onPress={() => setVisibleSheet('person')}
      />
      <Text style={styles.fleet}>{`所属车队: ${fleetName || '无'}`}</Text>
      <SelectSheet
        {...vehicleListProps}
        visible={visibleSheet === 'car'}
        onClose={close}
        title="车牌号"
        placeholder="输入车牌"
        keyProps="carId"
        paramsOf={(text) => ({ carNo: text })}
        renderRow={(row) => row.carNo}
        onSelect={(row) => onChange({ carNo: row.carNo, carId: row.carId })}
      />
      <SelectSheet
        {...personListProps}
        visible={visibleSheet === 'person'}
        onClose={close}
        title="费用产生人"
        placeholder="输入姓名或电话号码"
        keyProps="userId"
        paramsOf={(param) => ({ param })}
        renderRow={({ name, mobile }) => `${name || '-'}${mobile ? `(${mobile})` : '-'}`}
        onSelect={({ name, mobile, userId }) =>
          onChange({ driverName: name, driverMobile: mobile, driverUserId: userId })
        }
      />
    </SectionCard>
  );
}

const styles = StyleSheet.create({
  label: { width: px2dp(190) },
  fleet: { paddingTop: px2dp(20), fontSize: px2dp(26), color: Colors.text3 },
});
