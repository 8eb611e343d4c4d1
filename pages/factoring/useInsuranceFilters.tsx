/*
 * Builds the insurer and policy holder dropdowns together with the query params that their
 * selections produce. Both lists come from the server, and the selections live in this hook, so a
 * caller only passes `params` to its list and renders `filterBar`. The holder part can be switched
 * off, which removes its request, its param and its dropdown.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { createSuccessReply } from '@/app/request';
import { Colors } from '@/app/theme';
import { DropdownFilter, type DropdownOption, useServerData } from '@/common';

/**
 * Takes pairs of label and value, so that companies (name and id) and holders (name for both) can
 * share it. Two pairs give three options with the keys 0, 1 and 2, where 0 is "全部" without a
 * value.
 */
const toFilterOptions = (entries?: readonly (readonly [label: string, value: string])[]): DropdownOption<string>[] =>
  entries
    ? [{ key: 0, label: '全部' }, ...entries.map(([label, value], index) => ({ key: index + 1, label, value }))]
    : [];

/** Filters payments and policies by insurer and, if `hasHolderFilter`, by policy holder. */
export function useInsuranceFilters(enterpriseId: string, hasHolderFilter = true) {
  const [selectedInsurer, setSelectedInsurer] = useState<DropdownOption<string>>();
  const [selectedHolder, setSelectedHolder] = useState<DropdownOption<string>>();
  const { data: insurers, ...insurersResult } = useServerData(api.logisticsInsuranceApi.queryAllInsuranceCompany);
  // Hooks must run on every render, so this one can't be skipped when there is no holder filter.
  // `isNeeded` is then false and the loader returns a ready reply with null data instead of
  // sending a request.
  const { data: holders, ...holdersResult } = useServerData(
    async (request: { enterpriseId: string }, isNeeded: boolean) =>
      isNeeded ? api.logisticsInsuranceApi.getHoldName(request) : emptyReply,
    { enterpriseId },
    hasHolderFilter,
  );
  // "全部" counts as no selection.
  const selectedOptionOf = (option?: DropdownOption<string>) => (option?.value ? option : undefined);
  // Spreading `false` adds nothing, so without the holder filter `holdRefName` is absent from the
  // params rather than ''.
  return {
    params: {
      insuranceEnterpriseId: selectedInsurer?.value ?? '',
      ...(hasHolderFilter && { holdRefName: selectedHolder?.value ?? '' }),
    },
    filterBar: (
      <View style={styles.filterBar}>
        <DropdownFilter
          placeholder="选择保险公司"
          dataSource={toFilterOptions(insurers?.map((company) => [company.enterpriseName, company.enterpriseId]))}
          value={selectedOptionOf(selectedInsurer)}
          onPress={setSelectedInsurer}
          load={insurersResult.reload}
        />
        {hasHolderFilter && (
          <DropdownFilter
            placeholder="选择投保人"
            dataSource={toFilterOptions(holders?.map((name) => [name, name]))}
            value={selectedOptionOf(selectedHolder)}
            onPress={setSelectedHolder}
            load={holdersResult.reload}
          />
        )}
      </View>
    ),
  };
}

const emptyReply = createSuccessReply(null);
const styles = StyleSheet.create({ filterBar: { flexDirection: 'row', backgroundColor: Colors.fill1 } });
