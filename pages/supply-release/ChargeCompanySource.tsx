/*
 * Searches companies by name and hands the tapped one back to the page that asked for it. Typed
 * text is trimmed into `text`, follows into `entName` after a pause of 500 ms, and from there into
 * the request parameters. The choice leaves through the device event `custEntNameSouce`, so it
 * reaches only a page that listens for that event.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goBack, type ScreenProps, sendDeviceEvent } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { LoadFailed, Loading, QVSearchBar, Text, Touchable, useDebouncedValue, useServerData } from '@/common';

import type { EnterpriseEntry } from './parts/SelectEntList';

/** Lets the user select a company that is registered on the platform. */
export function ChargeCompanySource({ route: { params } }: ScreenProps<'ChargeCompanySource'>) {
  const [text, setText] = useState('');
  // Only the debounced value goes into the request, so a name typed quickly does not cause a
  // request for each letter. The count below depends on `text`, which changes at once.
  const entName = useDebouncedValue(text, 500);
  const { data, loading, failed, failureReason, reload } = useServerData(api.logisticsInsuranceApi.allEnterprise, {
    entName,
    type: 1,
  });
  const companies = data ?? [];

  function selectCompany(item: EnterpriseEntry) {
    // `index` goes back exactly as it came in the route parameters, so the receiver can match the
    // company to the entry it asked for.
    sendDeviceEvent('custEntNameSouce', { item, index: params.index });
    goBack();
  }
  return (
    <View style={styles.page}>
      <QVSearchBar placeholder="输入企业名称" onChange={(input) => setText(input.trim())} />
      {text && !loading && !failed ? (
        <Text style={styles.count}>{companies.length ? `共搜索到${companies.length}个结果` : '未搜索到相关结果'}</Text>
      ) : null}
      <ScrollView keyboardShouldPersistTaps="handled">
        {companies.map((entry) => (
          <Touchable
            key={entry.enterpriseId}
            accessibilityRole="button"
            onPress={() => selectCompany(entry)}
            style={styles.row}
          >
            <Text style={styles.name}>{entry.entName}</Text>
          </Touchable>
        ))}
        {failed && !loading ? <LoadFailed reason={failureReason} onRetry={reload} /> : null}
      </ScrollView>
      {loading ? <Loading full /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  count: { paddingHorizontal: px2dp(32), paddingVertical: px2dp(20), fontSize: px2dp(26), color: Colors.text3 },
  row: {
    minHeight: px2dp(100),
    justifyContent: 'center',
    marginHorizontal: px2dp(32),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  name: { paddingVertical: px2dp(16), fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text6 },
});
