import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '@/app/theme';
import { type DictionaryEntry, lendivaApi } from '@/business/loan';
import { DropdownFilter, type DropdownOption, useServerData } from '@/common';

const optionsOf = (entries?: DictionaryEntry[] | null): DropdownOption<string>[] =>
  entries
    ? [
        { key: 0, label: '全部' },
        ...entries.map(({ code, name }, index) => ({ key: index + 1, label: name, value: code })),
      ]
    : [];

/** Filters bills by type of factoring and by state. */
export function useBillFilters() {
  const types = useServerData(() => lendivaApi.FincialEnums<DictionaryEntry[] | null>()); // sic
  const states = useServerData(() => lendivaApi.RepayStatusEnum<DictionaryEntry[] | null>());
  const [type, setType] = useState<DropdownOption<string>>();
  const [state, setState] = useState<DropdownOption<string>>();
  const filterBar = (
    <View style={styles.filterBar}>
      <DropdownFilter
        placeholder="保理类型"
        dataSource={optionsOf(types.data)}
        value={type}
        onPress={setType}
        load={types.reload}
      />
      <DropdownFilter
        placeholder="还款状态"
        dataSource={optionsOf(states.data)}
        value={state}
        onPress={setState}
        load={states.reload}
      />
    </View>
  );
  return [{ code: type?.value ?? '', repayStatus: state?.value ?? '' }, filterBar] as const;
}

const styles = StyleSheet.create({ filterBar: { flexDirection: 'row', backgroundColor: Colors.fill1 } });
