import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { goBack } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { LoadFailed, Loading, QVEmpty, SearchFilterBar, Text, Touchable, useServerData } from '@/common';
import { PagedList } from '@/common/lists/PagedList';

type RecordPickerProps<Row> = {
  /** Loads all rows, or only those that match the text if the platform does the search. */
  load: (text: string) => Promise<ServerReply<Row[]>>;
  textOf: (row: Row) => string;
  placeholder?: string;
  /** Whether the platform does the search. */
  searchesOnServer?: boolean;
  /** Called with the selected row, to pass it to the form that opened the page. */
  onSelect: (row: Row) => unknown;
};

/** A page for selecting a record, such as a contract, that will be linked to an order. */
export function RecordPicker<Row>({ load, textOf, placeholder, searchesOnServer, onSelect }: RecordPickerProps<Row>) {
  const [text, setText] = useState('');
  const { data, loading, failed, failureReason, reload } = useServerData(load, searchesOnServer ? text : '');
  const rows = searchesOnServer ? data : data?.filter((row) => textOf(row).toLowerCase().includes(text.toLowerCase()));

  function selectRow(row: Row) {
    onSelect(row);
    goBack();
  }
  function renderEmpty() {
    if (loading) return <Loading />;
    if (failed) return <LoadFailed reason={failureReason} onRetry={reload} />;
    if (text) return <Text style={styles.noMatch}>未搜索到相关结果</Text>;
    return <QVEmpty emptyImg="empty07" desc="暂无内容" boxStyle={styles.empty} />;
  }
  return (
    <View style={styles.page}>
      {placeholder ? <SearchFilterBar placeholder={placeholder} onChange={setText} /> : null}
      {text && rows?.length ? <Text style={styles.count}>{`共搜索到${rows.length}个结果`}</Text> : null}
      <PagedList
        rows={rows ?? []}
        keyOf={(_, index) => String(index)}
        renderRow={(row) => (
          <Touchable accessibilityRole="button" onPress={() => selectRow(row)} style={styles.row}>
            <Text style={styles.text}>{textOf(row)}</Text>
          </Touchable>
        )}
        empty={renderEmpty()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  count: { paddingHorizontal: px2dp(32), paddingVertical: px2dp(16), fontSize: px2dp(26), color: Colors.text3 },
  row: {
    minHeight: px2dp(104),
    justifyContent: 'center',
    marginHorizontal: px2dp(32),
    paddingVertical: px2dp(20),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  text: { fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text5 },
  noMatch: { marginTop: px2dp(120), fontSize: px2dp(28), color: Colors.text3, textAlign: 'center' },
  empty: { marginTop: px2dp(120) },
});
