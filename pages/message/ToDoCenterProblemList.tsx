/*
 * Combines a tab, a plate search and a server list into one query. The tab and the search box each
 * write one state value, both values go into the list's params, and each record that comes back is
 * drawn as a row. A device event calls the list's _init through a ref, so a reload can be
 * requested from outside the page.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { useDeviceEvent } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { type ListHandle, QVHeader, QVListView, QVSearchBar, QVTabs } from '@/common';

import { ExceptionReportItem } from './parts/ExceptionReportItem';

const tabs = [
  { name: '未处理', code: 1 },
  { name: '已处理', code: 2 },
];

/** The list of exceptions on the company's waybills, with one tab for unhandled and one for handled exceptions. */
export function ToDoCenterProblemList() {
  // Starts at 1 so that it agrees with the first entry of tabs. Tapping 已处理 sets 2, which changes
  // both the query and the type given to each row.
  const [auditStatus, setAuditStatus] = useState(1);
  const [carNo, setCarNo] = useState('');
  const listRef = useRef<ListHandle>(null);
  // The optional call makes the event a no-op while the ref is empty, for example before the list
  // has mounted.
  useDeviceEvent('refrashProblemList', () => listRef.current?._init());

  return (
    <View style={styles.page}>
      <QVHeader title="异常处理" />
      <QVTabs list={tabs} onClick={({ code }) => setAuditStatus(code)} />
      <QVSearchBar placeholder="请输入车牌号搜索" onChange={setCarNo} />
      <QVListView
        {...lists.supply.pageReport}
        ref={listRef}
        params={{ carNo, auditStatus }}
        timeParam="rf"
        renderRow={(detail) => <ExceptionReportItem type={auditStatus} detail={detail} />}
        emptyText="暂未搜索到相关信息"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
});
