/*
 * Lets the user pick several vehicle types and several lengths in one full-height sheet. Both
 * option lists come from the server and go, with the ids selected so far, to two collapsible
 * sections that report each tap back as a new id array. The ids live in the picker, not in the
 * sections. On confirmation both selections must be non-empty; the ids are then turned back into
 * server rows and handed to the parent. Confirming doesn't close the sheet, so that is left to the
 * parent.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { BottomSheet, RetryButton, Text, Touchable, useServerData } from '@/common';
import { Tiles } from '@/common/picking/Tiles';
import { Picture } from '@/images';

import type { NamedItem, SourceForm } from '../sourceForm';

type CarTypeLengthPickerProps = {
  visible: boolean;
  changeVisible: (visible: boolean) => unknown;
  getData: (selection: {
    carModel: SourceForm['truckTypeRequests'];
    carLength: SourceForm['truckLengthRequests'];
    /**
     * An empty string on each confirmation; this picker has no field for a number of vehicles.
     */
    carQuota: '';
  }) => unknown;
};

type OptionSectionProps = {
  title: string;
  /** The rows, as `useServerData` returns them. */
  result: { data?: NamedItem[] | null; failed: boolean; reload: () => unknown };
  /**
   * Owned by the picker. The section keeps no copy, so a tile changes its look only after
   * `onChange` has led to a new array here.
   */
  selectedIds: string[];
  onChange: (selectedIds: string[]) => void;
};

function OptionSection({ title, result, selectedIds, onChange }: OptionSectionProps) {
  // Collapsing doesn't unmount the tiles. The `collapsed` style cuts the area to a fixed height
  // and hides the overflow, so the top of the list stays visible.
  const [isOpen, setIsOpen] = useState(true);
  // Builds a new array instead of changing the old one, so that React sees a new state value. With
  // ['a', 'b'], tapping b gives ['a'] and tapping c gives ['a', 'b', 'c'].
  const toggle = ({ id }: NamedItem) =>
    onChange(selectedIds.includes(id) ? selectedIds.filter((selectedId) => selectedId !== id) : [...selectedIds, id]);
  return (
    <View style={styles.section}>
      <View style={styles.head}>
        <Text style={styles.title}>
          <Text style={styles.star}>*</Text>
          {title}
        </Text>
        <Text style={styles.smallText}>(可多选)</Text>
        <Touchable
          accessibilityRole="button"
          hitSlop={8}
          onPress={() => setIsOpen(!isOpen)}
          style={styles.collapseButton}
        >
          <Text style={styles.smallText}>{isOpen ? '收起' : '展开'}</Text>
          <Picture name={isOpen ? 'iconTop' : 'iconBottom'} size={px2dp(24)} />
        </Touchable>
      </View>
      <View style={!isOpen && styles.collapsed}>
        {result.failed ? <RetryButton onRetry={result.reload} /> : null}
        <Tiles options={result.data ?? []} isSelected={({ id }) => selectedIds.includes(id)} onPress={toggle} />
      </View>
    </View>
  );
}

/**
 * A sheet for selecting the vehicle types and lengths that a source needs. It keeps the selection when it is closed and
 * opened again.
 */
export function CarTypeLengthPicker({ visible, changeVisible, getData }: CarTypeLengthPickerProps) {
  const typeResult = useServerData(api.salesman.getTruckType);
  const lengthResult = useServerData(api.salesman.allCarLength, {});
  const [typeIds, setTypeIds] = useState<string[]>([]);
  const [lengthIds, setLengthIds] = useState<string[]>([]);

  // Stops at the first missing selection, types before lengths, so the user sees one message at a
  // time and `getData` isn't called.
  function confirm() {
    if (!typeIds.length) return tip('请选择车型');
    if (!lengthIds.length) return tip('请选择车长');
    // Filters the loaded rows, so the result follows the server's order and not the order of
    // tapping: with rows a, b, c, selecting c and then a gives a, c. An id without a loaded row is
    // left out.
    const findSelectedRows = ({ data }: typeof typeResult, ids: string[]) =>
      (data ?? []).filter(({ id }) => ids.includes(id));
    // Each row keeps its own fields and carries its id a second time, as `truckTypeId` or
    // `truckLengthId`.
    return getData({
      carModel: findSelectedRows(typeResult, typeIds).map((row) => ({ ...row, truckTypeId: row.id })),
      carLength: findSelectedRows(lengthResult, lengthIds).map((row) => ({ ...row, truckLengthId: row.id })),
      carQuota: '',
    });
  }
  return (
    <BottomSheet
      visible={visible}
      onClose={() => changeVisible(false)}
      title="车型车长"
      height="100%"
      confirmButton={{ onClick: confirm }}
    >
      <ScrollView contentContainerStyle={styles.content}>
        <OptionSection title="车型" result={typeResult} selectedIds={typeIds} onChange={setTypeIds} />
        <OptionSection title="车长" result={lengthResult} selectedIds={lengthIds} onChange={setLengthIds} />
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: px2dp(32), paddingBottom: px2dp(40) },
  section: { marginTop: px2dp(16) },
  head: { height: px2dp(88), flexDirection: 'row', alignItems: 'center' },
  title: { fontSize: px2dp(30), fontWeight: 'bold', color: Colors.text6 },
  star: { color: Colors.danger4 },
  smallText: { marginLeft: px2dp(8), fontSize: px2dp(26), color: Colors.text3 },
  collapseButton: { marginLeft: 'auto', flexDirection: 'row', alignItems: 'center', gap: px2dp(6) },
  collapsed: { height: px2dp(160), overflow: 'hidden' },
});
