/*
 * Keeps the text being typed apart from the plate number being searched, so that the list doesn't
 * send a request for each keystroke. Pressing search copies the normalized text into the query.
 * With an empty plate number the list shows the company's policies without a plate filter.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { SearchInput } from '@/business/insurance';
import { FinanceRecordList } from '@/business/loan/FinanceRecordList';
import { BackImageOn } from '@/common';
import { normalizePlateOrVin } from '@/common/plate/plateRule';

import { PolicyCard } from './parts/PolicyCard';

/** Searches insurance policies by the vehicle's plate number. */
export const FactoringInsurancePolicySearch = observer(function FactoringInsurancePolicySearch() {
  const applyRefId = String(useStore().userStore.enterpriseInfo.enterpriseId ?? '');
  const [text, setText] = useState('');
  // This is the value the list queries with. While the user types, it keeps the last searched
  // plate, so the results stay on screen until the next search.
  const [plateNumber, setPlateNumber] = useState('');
  // Emptying the field resets the query at once, without a press on search. The clear button calls
  // this with '' and so has the same effect as deleting the text by hand.
  function changeText(newText: string) {
    setText(newText);
    if (!newText) setPlateNumber('');
  }
  // Normalizing happens on search and not during typing, so the text in the field isn't changed
  // under the user's fingers. The clear button is offered only while there is text to remove.
  return (
    <View style={styles.page}>
      <View style={styles.header}>
        <BackImageOn />
        <View style={styles.field}>
          <SearchInput
            defaultValue={text}
            onChangeText={changeText}
            onClick={() => setPlateNumber(normalizePlateOrVin(text))}
            clear={text ? () => changeText('') : undefined}
          />
        </View>
      </View>
      <FinanceRecordList
        {...lists.factoring.pagePolicy}
        params={{ applyRefId, insuranceEnterpriseId: '', plateNumber }}
      >
        {(policy) => <PolicyCard policy={policy} />}
      </FinanceRecordList>
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  header: { flexDirection: 'row', alignItems: 'center', paddingVertical: px2dp(12), backgroundColor: Colors.fill1 },
  field: { flex: 1, paddingRight: px2dp(24) },
});
