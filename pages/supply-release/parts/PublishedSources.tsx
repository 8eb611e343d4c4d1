/*
 * Shows the published sources in two tabs and connects the cards, the filter drawer and the dialog
 * for the vehicle count to the platform. Tab, places and filter are kept here and merged into the
 * list's request parameters. Actions don't edit rows in place: after a successful change, or when
 * a vehicle count proves out of date, a device event is sent, and this component answers it by
 * loading its list again. Without a login or a company, an empty state replaces the search fields
 * and the list.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { sendDeviceEvent, tip, useDeviceEvent } from '@/app/navigation';
import { requireData } from '@/app/request';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { requiresLoginOrCertification } from '@/app/utils/isPlatformReply';
import { PlaceSearchFields } from '@/business/source';
import { type ListHandle, QVEmpty, QVListView, QVTabs, SearchBtn, showResult, Text, useToday } from '@/common';

import type { CarCounts } from '../carCount';
import type { PublishedSource } from '../publishedSource';

import { ChangeCarQuotaModal } from './ChangeCarQuotaModal';
import { PublishedSourceCard } from './PublishedSourceCard';
import {
  countActiveFilters,
  datesOf,
  emptyFilter,
  PublishedSourceFilter,
  type SourceFilterHandle,
} from './PublishedSourceFilter';

/**
 * The code is used as `type`, both in the list request and by the cards, which offer most actions
 * only for type 1.
 */
const tabs = [
  { name: '我的发布', code: 1 },
  { name: '同企业发布', code: 2 },
];

/** Reloads this list and the list in the cargo hall. */
const reloadLists = () => sendDeviceEvent('refrashMainSourceList');

/**
 * Asks for the current count in up to two requests. Undefined means that it couldn't be
 * determined, and in that case the user has already been shown the reason.
 */
async function countSignedUpVehicles({ id, carQuotaSur = 0 }: PublishedSource, accuracy?: 'exact') {
  const reply = await requireData(api.supply.getAllCarAndSurplusNums({ id }));
  // The details are only a substitute for a refused count. They are not requested after a lost
  // reply, after one that calls for login or certification, or if the caller insists on an exact
  // number.
  const shouldLoadDetails = !reply.success && !reply.isLost && !requiresLoginOrCertification(reply) && !accuracy;
  const detailsReply = shouldLoadDetails ? await api.supply.queryOrderSourceDetailById({ id }) : undefined;
  // If the platform refuses both requests, use the number of signed-up vehicles from the list.
  if (!reply.success && (!detailsReply || detailsReply.isLost)) return void tip(reply.msg);
  // Uses the first number available: the count reply, then the details, then the list. If the list
  // says 2 and the count reply says 3, the result is 3. Number() makes the values comparable even
  // if one of them is a string.
  const signedUpCount = Number(reply.data?.carQuotaSign ?? detailsReply?.data?.carQuotaSur ?? carQuotaSur);
  // A different number means that the cards are out of date, so they are reloaded even if the
  // caller then does nothing. The message in the card that asks the user to check and tap again
  // relies on this.
  if (signedUpCount !== Number(carQuotaSur)) reloadLists();
  return signedUpCount;
}

/** Loads the vehicle counts of a source and shows the dialog that changes its total. */
function useCarCountDialog() {
  // Undefined means that the dialog is closed. The id is stored with the counts because `save`
  // only receives the new total.
  const [counts, setCounts] = useState<CarCounts & { id: string }>();
  async function changeCarNumber(id: string) {
    const reply = await requireData(api.supply.getAllCarAndSurplusNums({ id }));
    // The order of the spread matters: zeros fill in what the reply lacks, and the id comes last
    // so that the reply can't replace it.
    if (reply.success) setCounts({ carQuota: 0, carQuotaSign: 0, carQuotaSurplus: 0, ...reply.data, id });
    else tip(reply.msg);
  }
  // The dialog closes whether or not the platform accepts the new total, and the result is shown
  // afterwards. After a refusal the lists stay as they are, since nothing has changed.
  async function save(carQuota: string) {
    const reply = await api.supply.updateCarQuotaNums({ id: counts?.id, carQuota });
    setCounts(undefined);
    showResult(reply, '修改成功');
    if (reply.success) reloadLists();
  }
  // Rendered only while there are counts, so each opening mounts a new dialog without the input of
  // the previous one.
  const dialog = counts ? (
    <ChangeCarQuotaModal {...counts} visible changeVisible={() => setCounts(undefined)} submit={save} />
  ) : null;
  return { changeCarNumber, dialog };
}

type PublishedSourcesProps = {
  /** Whether this is the page "发货", which is usually a tab. The page behind "查看全部" shows the same list. */
  isShippingPage?: boolean;
  /**
   * Shown only in the empty state, with "--" as long as the number is unknown.
   */
  platformDriverCount?: number;
};

/**
 * The sources that the user or their colleagues have published. The user can filter the list, and change or cancel
 * their own sources.
 */
export const PublishedSources = observer(function PublishedSources({
  isShippingPage,
  platformDriverCount,
}: PublishedSourcesProps) {
  // Read during rendering, so that the observer can switch between the empty state and the list
  // when the login or the company changes.
  const { tokenId, enterpriseInfo } = useStore().userStore;
  const { enterpriseId = '' } = enterpriseInfo;
  const listRef = useRef<ListHandle>(null);
  const filterRef = useRef<SourceFilterHandle>(null);
  // Starts on the user's own sources, matching the first tab.
  const [type, setType] = useState(1);
  // The result isn't used. Quick ranges such as "近3天" are turned into dates during rendering, so
  // it takes a new render to move them on to the next day.
  useToday();
  // `isShowFilter` and `quickRangeName` are split off because the rest is spread into the request.
  // The platform gets plain dates instead of the range name: `datesOf` is spread after `filter`,
  // so its dates replace the stored ones.
  const [{ isShowFilter, quickRangeName, ...filter }, setFilter] = useState({ ...emptyFilter, isShowFilter: false });
  const [places, setPlaces] = useState({ startAddress: '', endAddress: '' });
  const { changeCarNumber, dialog } = useCarCountDialog();
  // `reloadLists` sends this same event, so changes made from this list come back through here.
  // While the empty state is shown there is no list, and the event has no effect.
  useDeviceEvent('refrashMainSourceList', () => listRef.current?._init());

  // The card has already asked for confirmation, so the request is sent at once. After a refusal
  // the list stays and the platform's message is shown.
  async function cancel(id: string) {
    const reply = await api.supply.cancellationOfOrderSource({ id });
    if (reply.success) reloadLists();
    else tip(reply.msg);
  }
  function changeTab(code: number) {
    if (!isShippingPage) filterRef.current?.reset();
    setType(code);
  }

  return (
    <View style={styles.page}>
      <QVTabs list={tabs} onClick={({ code }) => changeTab(Number(code))} />
      {tokenId && enterpriseId ? (
        <>
          <View style={styles.filter}>
            <PlaceSearchFields onPlacesChange={setPlaces} delayMs={500} />
            <SearchBtn
              isBtnIcon
              visible={isShowFilter}
              filterNumber={countActiveFilters(filter)}
              onSearch={() => setFilter((previous) => ({ ...previous, isShowFilter: true }))}
            />
          </View>
          <QVListView
            ref={listRef}
            {...lists.supply.pageMineAndEnterpriseWaybillSource}
            pageSize={5}
            params={{
              enterpriseId,
              ...places,
              status: '',
              type,
              keyword: '',
              ...filter,
              ...datesOf({ quickRangeName, ...filter }),
              ...(isShippingPage && { appClient: 1 }),
            }}
            renderRow={(source) => (
              <PublishedSourceCard
                detail={source}
                type={type}
                countSignedUpVehicles={countSignedUpVehicles}
                cancellationOfOrderSource={cancel}
                changeCarNumber={changeCarNumber}
              />
            )}
            emptyText="暂未搜索到相关信息"
          />
        </>
      ) : (
        <QVEmpty
          emptyImg="empty27"
          desc={
            <Text>
              平台有<Text style={styles.platformDriverCount}>{` ${platformDriverCount ?? '--'} `}</Text>
              名司机等待你发布货源
            </Text>
          }
          boxStyle={styles.empty}
        />
      )}
      <PublishedSourceFilter
        ref={filterRef}
        isShowFilter={isShowFilter}
        onChange={(change) => setFilter((previous) => ({ ...previous, ...change }))}
      />
      {dialog}
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  filter: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(8),
    paddingLeft: px2dp(24),
    paddingRight: px2dp(16),
    paddingVertical: px2dp(12),
    backgroundColor: Colors.fill1,
  },
  empty: { paddingTop: px2dp(140) },
  platformDriverCount: { fontSize: px2dp(44), fontWeight: 'bold', color: Colors.warning4 },
});
