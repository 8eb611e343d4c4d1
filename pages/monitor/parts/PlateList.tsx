/*
 * Combines a plate search field with a list that the caller supplies with a data source and a row
 * renderer.
 */
import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ListSource } from '@/app/api/line';
import { useOnFocus } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { type ListHandle, QVListView, SearchFilterBar } from '@/common';

/**
 * `renderRow` is taken out separately, and the remaining props go to the list unchanged as its
 * source.
 */
type PlateListProps<Row> = ListSource & { renderRow: (row: Row) => ReactNode };

/** Vehicles that need attention, found by a part of their plate; fresh after each return. */
export function PlateList<Row>({ renderRow, ...source }: PlateListProps<Row>) {
  const list = useRef<ListHandle>(null);
  // A mutable object that keeps its identity between renders; changing `count` causes no render.
  const [visits] = useState({ count: 0 });
  // The first focus reads 0 and skips the reload, because the list has only just been opened. From
  // the second focus on, the old count is at least 1 and the list starts again. `void` keeps the
  // callback from returning a value.
  useOnFocus(() => void (visits.count++ && list.current?._init()));
  const [carNo, setCarNo] = useState('');
  return (
    <View style={styles.page}>
      <SearchFilterBar placeholder="请输入车牌号查找" onChange={setCarNo} />
      <QVListView<Row>
        ref={list}
        {...source}
        params={{ carNo }}
        dataPropsName="data.list"
        keyProps="carId"
        renderRow={renderRow}
        emptyText="暂未搜索到相关信息"
        emptyImg="empty03"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
});
