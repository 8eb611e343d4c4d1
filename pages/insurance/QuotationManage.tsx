/*
 * Shows an insurance provider's applications in two tabs, one for open work and one for the
 * history. The title from the route selects an entry of pages, and the tab selects the list source
 * within it. The history can be filtered by time and, for quotations, by state. A tap on a row
 * opens InsuranceDetail or QuotationDetail, depending on the title.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ListSource } from '@/app/api/endpoint';
import { lists } from '@/app/api/tables/lists';
import { goTo, type ScreenProps } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors } from '@/app/theme';
import { RecordFilter } from '@/business/insurance';
import { HeadTabs, Loading, QVHeader, QVListView } from '@/common';

import type { QuotationRecord } from './apiTypes';
import { QuotationRow } from './parts/QuotationRow';
import { quotationStateOptions } from './states';

/**
 * The number selects the source and is also sent to the server as status.
 */
type TabId = 1 | 2;

/** The provider's two pages. Each has one tab for applications to handle and one for the history. */
const pages = {
  报价管理: {
    tabs: [
      { tab: '待报价', type: 1 },
      { tab: '报价记录', type: 2 },
    ],
    sources: { 1: lists.insurance.applicationsToQuote, 2: lists.insurance.quotationsDone },
  },
  投保管理: {
    tabs: [
      { tab: '待投保', type: 1 },
      { tab: '投保记录', type: 2 },
    ],
    sources: { 1: lists.insurance.applicationsToInsure, 2: lists.insurance.insuredApplications },
  },
} satisfies Record<
  string,
  { tabs: { tab: string; type: TabId }[]; sources: Record<TabId, ListSource<QuotationRecord>> }
>;

/**
 * Has the same keys as a real filter, so the parameters keep their shape on both tabs.
 */
const noFilter = { auditState: '', startTime: '', endTime: '' };

/**
 * Lists the applications that an insurance provider has to quote or insure, depending on the title of the menu entry.
 */
export const QuotationManage = observer(function QuotationManage({ route }: ScreenProps<'QuotationManage'>) {
  const { data, name, routeFrom } = route.params;
  // The title in data takes precedence over name. Anything but 投保管理, including no title at all,
  // leads to 报价管理, so the lookup in pages can't fail.
  const title = (data?.title ?? name) === '投保管理' ? '投保管理' : '报价管理';
  const isPolicyView = title === '投保管理';
  const { enterpriseId } = useStore().userStore.enterpriseInfo;
  // Evaluated on mounting only. Pages that return here after a submission must remount this one
  // for the history tab to open.
  const [tab, setTab] = useState<TabId>(routeFrom === 'QuotationDetail' ? 2 : 1);
  const [filter, setFilter] = useState(noFilter);

  const { tabs, sources } = pages[title];
  // The filter applies to the history alone. If a start time is set and the user switches to tab
  // 1, empty values are sent, and back on tab 2 the start time counts again.
  const params = { status: tab, insuranceEnterpriseId: enterpriseId, ...(tab === 2 ? filter : noFilter) };
  // The list waits for the enterprise's id, as its requests need it to select the provider's
  // records. RecordFilter reports the state as "state", which is renamed here to the auditState
  // that the request uses.
  return (
    <View style={styles.page}>
      <QVHeader title={title} />
      <HeadTabs
        tabSources={tabs as { tab: string; type: TabId }[]}
        status={tab}
        changeStatus={setTab}
        style={styles.tabs}
      />
      {/* Hidden instead of unmounted, so that the filter keeps its selection while the other tab is open. */}
      <View style={tab === 1 && styles.hidden}>
        <RecordFilter
          key={title}
          submitOnReset="staysOpen"
          states={isPolicyView ? undefined : quotationStateOptions}
          onChange={({ state, ...range }) => setFilter({ ...range, auditState: state })}
        />
      </View>
      {enterpriseId ? (
        <QVListView
          {...sources[tab]}
          params={params}
          keyProps="applyTransactionNo"
          noMoreText="已经没有更多记录啦~"
          renderRow={(row) => (
            <QuotationRow
              row={row}
              isPolicyView={isPolicyView}
              isInHistory={tab === 2}
              onClick={({ applyTransactionNo, quotationNo }) =>
                goTo(isPolicyView ? 'InsuranceDetail' : 'QuotationDetail', { applyTransactionNo, quotationNo })
              }
            />
          )}
          emptyText="暂无相关信息"
          emptyImg="empty04"
        />
      ) : (
        <Loading />
      )}
    </View>
  );
});

/**
 * With display none, the filter takes up no space, so the list moves up to the tabs.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  hidden: { display: 'none' },
  tabs: { backgroundColor: Colors.fill1 },
});
