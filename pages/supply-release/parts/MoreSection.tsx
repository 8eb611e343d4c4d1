/*
 * Shows a foldable group of optional form fields and writes each change straight to the release
 * form through `change`. Customers and route lines are selected in sheets on top of this section,
 * and a contract on a separate page whose result comes back as a device event. The section's own
 * state is only what is on screen: whether it is unfolded, which sheet is open and the search text
 * for route lines.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, useDeviceResult } from '@/app/navigation';
import { px2dp } from '@/app/theme';
import { FormSelect, GradientFoldTitle, QVTextArea, useServerData } from '@/common';
import { ClearButton } from '@/common/forms/ClearButton';

import type { NamedItem, SourceForm } from '../sourceForm';
import type { ReleaseForm } from '../useReleaseForm';

import { fieldStyles } from './fieldStyles';
import { SelectCustomerModal } from './SelectCustomerModal';
import { SelectRoadLineModal } from './SelectRoadLineModal';

/** Loads the company's route lines whose names contain the search text. */
function useRoadLines() {
  // The search text is a request parameter, so setting it is all that a search needs to do.
  const [roadName, setRoadName] = useState('');
  // Requests only the first page, so at most 100 route lines are offered per search. A narrower
  // text is the way to reach others.
  const { data, loading, failed, failureReason, reload } = useServerData(api.salesman.pageRoad, {
    roadName,
    pageNo: 1,
    pageSize: 100,
  });
  // An undefined list means that loading is still going on, and an empty one that nothing was
  // found or the request failed. `onRetry` exists only after a failure and disappears while the
  // retry is running.
  return {
    roadLineList: loading ? undefined : (data?.records ?? []),
    onRetry: failed && !loading ? reload : undefined,
    failureReason,
    listRoadLineByEntId: setRoadName,
  };
}

/** The optional details of a source: cargo owner, contract, route line and remark. */
export function MoreSection({ form, change }: ReleaseForm) {
  const { selectCustomerMap: customer, selectContractMap: contract, selectRoadLineMap: road, remark } = form;
  // Starts unfolded if the form already has one of these details, so that they aren't overlooked.
  // This is decided once: later changes to the form don't fold or unfold the section.
  const [isOpen, setIsOpen] = useState(Boolean(customer || contract || road || remark));
  // One value for both sheets, so they can't be open at the same time. Undefined means that both
  // are closed.
  const [visibleSheet, setVisibleSheet] = useState<'customer' | 'road'>();
  const roadLineProps = useRoadLines();
  // Both sheets pass the name of the form field along with the row, so one handler serves them.
  const selectRecord = (field: 'selectCustomerMap' | 'selectRoadLineMap', row: NamedItem) => change({ [field]: row });
  useDeviceResult('associatedContract', (selectContractMap) => change({ selectContractMap }));

  /**
   * A field with a link to another record. The platform may return an existing source without the name of that record.
   */
  const renderRecordField = (
    label: string,
    field: keyof SourceForm,
    name: string | undefined,
    onPress: () => unknown,
  ) => {
    // A linked record without a name shows "--" rather than an empty field. The value is then
    // still non-empty, so the clear button appears and the user can remove the link.
    const value = form[field] ? name || '--' : '';
    return (
      <FormSelect
        label={label}
        selected={{ value }}
        onPress={onPress}
        renderRight={
          value
            ? () => <ClearButton label={`清除${label}`} onClear={() => change({ [field]: undefined })} />
            : undefined
        }
        style={fieldStyles.row}
      />
    );
  };
  return (
    <View>
      <GradientFoldTitle title="更多信息" isExpand={isOpen} onClick={() => setIsOpen(!isOpen)} />
      {isOpen ? (
        <>
          {renderRecordField('客户名称', 'selectCustomerMap', customer?.name, () => setVisibleSheet('customer'))}
          {renderRecordField('关联合同', 'selectContractMap', contract?.contractName || contract?.contractNo, () =>
            goTo('AssociatedContract'),
          )}
          {renderRecordField('运输路线', 'selectRoadLineMap', road?.name, () => {
            // The sheet opens with an empty search field, so the previous search must not filter its rows.
            roadLineProps.listRoadLineByEntId('');
            setVisibleSheet('road');
          })}
          <QVTextArea
            value={remark}
            onChangeText={(text) => change({ remark: text })}
            maxLength={200}
            placeholder="备注：装卸要求、注意事项等"
            containerStyle={styles.remark}
          />
        </>
      ) : null}
      <SelectCustomerModal
        selectCustomerVisible={visibleSheet === 'customer'}
        chagneSelectVisible={() => setVisibleSheet(undefined)}
        onChange={selectRecord}
      />
      <SelectRoadLineModal
        selectVisible={visibleSheet === 'road'}
        chagneSelectVisible={() => setVisibleSheet(undefined)}
        onChange={selectRecord}
        {...roadLineProps}
      />
    </View>
  );
}

const styles = StyleSheet.create({ remark: { paddingHorizontal: px2dp(24), paddingVertical: px2dp(16) } });
