/*
 * Shows a company's insurance applications under a statistics header, with a filter and the next
 * action for each row. Three requests feed the page: the list, the activation status and the
 * statistics. The list drives the others: refreshing it reloads the statistics, and each time it
 * has loaded, the requests that failed are tried again. Operations on a row and two app events
 * reload the list together with the statistics.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { goTo, useBusEvent } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors } from '@/app/theme';
import { RecordFilter } from '@/business/insurance';
import { HeaderButton, type ListHandle, QVHeader, QVListView, recordFrom, useServerData } from '@/common';

import { loadActivationStatus } from './activation';
import { dayRanges, defaultStatesParam, filterableStateNames } from './applyStates';
import { runOperation } from './operations';
import { ApplyAndPayButtons } from './parts/ApplyAndPayButtons';
import { ApplyListItem } from './parts/ApplyListItem';
import { ApplyStatisticsHeader } from './parts/ApplyStatisticsHeader';

/**
 * Offers just the states named in `filterableStateNames`, in the order in which the platform sends
 * them. The filter passes on the code, not the name. If the reply has no data, the result is
 * undefined.
 */
async function loadStateOptions() {
  const reply = await api.logisticsInsuranceApi.queryCommonData('ApplyStateEnum');
  return reply.data
    ?.filter(({ name }) => filterableStateNames.includes(name))
    .map(({ code, name }) => ({ name, val: code }));
}

/**
 * Lists the insurance applications whose premiums a company can pay through factoring, with the next action for each.
 */
export const FactoringApplyList = observer(function FactoringApplyList() {
  // The default applies while the store has no company ID. The list and both other requests use
  // this value.
  const { enterpriseId = '' } = useStore().userStore.enterpriseInfo;
  const listRef = useRef<ListHandle>(null);
  // The state is split from the dates because it goes into the list's `applyStates` parameter,
  // where an empty choice falls back to `defaultStatesParam`. The dates are passed on as they are,
  // with empty strings turned into undefined.
  const [{ state, ...range }, setFilter] = useState<{ state?: string; startTime?: string; endTime?: string }>({});
  // Undefined until the status has loaded. The header therefore treats factoring as not opened
  // only once a status with a code other than 2 is known, and doesn't show that state during
  // loading or after a failure.
  const { data: activationStatus, ...activationResult } = useServerData(loadActivationStatus, enterpriseId);
  const { data: statistics, ...statisticsResult } = useServerData(
    recordFrom(api.logisticsInsuranceApi.getAppStatics),
    enterpriseId,
  );
  /**
   * Retries the page's other requests if they failed. Runs each time the list has loaded, because only the list has a
   * reload button.
   */
  function retryFailedRequests() {
    // The check for failure keeps successful data from being requested again with every load of
    // the list. A retry that fails waits for the next load, so it can't loop.
    if (activationResult.failed) void activationResult.reload();
    if (statisticsResult.failed) void statisticsResult.reload();
  }
  // Both parts are needed, because an operation or a payment can change the totals as well as the
  // rows. The activation status is not requested again here.
  function reload() {
    listRef.current?._init();
    void statisticsResult.reload();
  }
  // These events let other pages update this one while it stays open below them.
  useBusEvent('refreshApplyList', reload);
  useBusEvent('onWxPaySuccess', reload);

  return (
    <View style={styles.page}>
      <QVHeader
        title="车辆保险"
        renderRight={() => (
          <HeaderButton text="待签合同" icon="iconMyContract" onClick={() => goTo('FactoringContract')} />
        )}
      />
      <QVListView
        {...lists.factoring.pageApplyRecord}
        ref={listRef}
        params={{ ...range, applyRefId: enterpriseId, applyStates: state || defaultStatesParam }}
        onRefresh={statisticsResult.reload}
        onDataReached={retryFailedRequests}
        extraData={activationStatus}
        renderHeader={() => (
          <ApplyStatisticsHeader
            statistics={statistics}
            notOpened={Boolean(activationStatus) && activationStatus?.code !== 2}
            goToOpen={() => goTo('FactoringOpen', { state: activationStatus?.code })}
          />
        )}
        renderPinnedBar={() => (
          <>
            <ApplyAndPayButtons />
            <RecordFilter
              unconfirmedSelection="discard"
              states={loadStateOptions}
              ranges={dayRanges}
              onChange={({ state, startTime, endTime }) =>
                setFilter({ state, startTime: startTime || undefined, endTime: endTime || undefined })
              }
            />
          </>
        )}
        renderRow={(record) => (
          <ApplyListItem
            item={record}
            click={() => goTo('FactoringSeeApply', { applyItem: record })}
            operationBtnClick={() => runOperation(record, activationStatus, reload)}
          />
        )}
        emptyText="您暂无申请记录~"
        emptyImg="empty03"
      />
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
});
