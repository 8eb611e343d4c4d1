/*
 * Builds the two dropdown filters for bills and the query values that follow from them. Each
 * dropdown loads its entries from the server, and its selection is held in state here. The caller
 * gets a pair: the codes for its bill query and the bar to render.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '@/app/theme';
import { type DictionaryEntry, lendivaApi } from '@/business/loan';
import { DropdownFilter, type DropdownOption, useServerData } from '@/common';

/**
 * Keys follow the position, with 0 for the added "全部" entry, which has no `value`. Until the
 * entries have loaded, the list is empty, without even "全部".
 */
const toFilterOptions = (entries?: DictionaryEntry[] | null): DropdownOption<string>[] =>
  entries
    ? [
        { key: 0, label: '全部' },
        ...entries.map(({ code, name }, index) => ({ key: index + 1, label: name, value: code })),
      ]
    : [];

/** Filters bills by type of factoring and by state. */
export function useBillFilters() {
  const typesResult = useServerData(lendivaApi.FincialEnums); // sic
  const statesResult = useServerData(lendivaApi.RepayStatusEnum);
  const [selectedType, setSelectedType] = useState<DropdownOption<string>>();
  const [selectedState, setSelectedState] = useState<DropdownOption<string>>();
  const filterBar = (
    <View style={styles.filterBar}>
      <DropdownFilter
        placeholder="保理类型"
        dataSource={toFilterOptions(typesResult.data)}
        value={selectedType}
        onPress={setSelectedType}
        load={typesResult.reload}
      />
      <DropdownFilter
        placeholder="还款状态"
        dataSource={toFilterOptions(statesResult.data)}
        value={selectedState}
        onPress={setSelectedState}
        load={statesResult.reload}
      />
    </View>
  );
  // Both no selection and "全部" give '', because neither has a `value`.
  return [{ code: selectedType?.value ?? '', repayStatus: selectedState?.value ?? '' }, filterBar] as const;
}

const styles = StyleSheet.create({ filterBar: { flexDirection: 'row', backgroundColor: Colors.fill1 } });
