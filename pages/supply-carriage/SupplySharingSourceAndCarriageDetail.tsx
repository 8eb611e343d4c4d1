/*
 * Shows one cargo source in two tabs, the source's details and its waybills, for either its
 * publisher or a carrier. `routerFrom` decides the point of view: it selects the request, affects
 * how the status is shown and controls the copy button. The source is loaded whichever tab is
 * open, because the statistics button in the header needs the record too. The statistics page can
 * lead back here with a status filter for the waybills.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { copyText } from '@/app/host/device/copyText';
import { goTo, type ScreenProps, tip } from '@/app/navigation';
import { requireData } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { SourceDetails, type StoredSource } from '@/business/source';
import { ApiStateView, Button, LabelRows, SegmentHeader, Touchable, useServerData } from '@/common';
import { iconAssets, Picture } from '@/images';

import { CarriageWaybillList } from './parts/CarriageWaybillList';
import { SourceCarriers } from './parts/SourceCarriers';

/**
 * Removes a `status` that is only a number, without a name. For a carrier, the number may describe the progress of its
 * own vehicles instead of the state of the source.
 */
const withoutNumericStatus = (source: StoredSource) =>
  typeof source.status === 'number' ? { ...source, status: undefined } : source;

/**
 * `copyText` receives the promise of the text, so it is called right away, before the reply has
 * arrived. An unsuccessful reply gives it undefined instead of text.
 */
async function copyVehicleInfo(id: string) {
  const request = requireData(api.supply.waybillDataCopy({ id }));
  const isCopied = await copyText(request.then(({ success, data }) => (success ? data : undefined)));
  // Awaits the same promise again, which sends no second request, to get at the reply's message.
  const reply = await request;
  // Comes before the copy result, so that the user sees the server's reason and not just a general
  // copy failure.
  if (!reply.success) return tip(reply.msg);
  tip(isCopied ? '复制成功' : '复制失败，请重试');
}

/**
 * Publishers and carriers use different endpoints for the same source id.
 */
const loadSource = (id: string, isPublisher: boolean) =>
  isPublisher ? api.supply.queryOrderSourceDetailById({ id }) : api.supply.queryCyOrderSourceDetailById({ id });

/** A cargo source, and the waybills of the vehicles that transport its cargo. */
export function SupplySharingSourceAndCarriageDetail({ route }: ScreenProps<'SupplySharingSourceAndCarriageDetail'>) {
  // `status` and `orderId` only narrow the waybill list, and `waybillNum` only adds a row to the
  // details.
  const { id, cur = 0, routerFrom, status, orderId, waybillNum } = route.params;
  // `cur` only sets the first tab: 0 for the details, 1 for the waybills. Later changes to the
  // route parameter don't switch it.
  const [tab, setTab] = useState(cur);
  // Any `routerFrom` other than "Publish", including none, loads the source as a carrier. The copy
  // button is stricter and appears only for "Carriage".
  const { data, loading, failureReason, reload } = useServerData(loadSource, id, routerFrom === 'Publish');
  // Existing `data` takes priority over `loading` and failure, so details that are present stay
  // visible during a reload. `waybillNum` is compared with undefined, so that a count of 0 still
  // gets its row.
  return (
    <View style={styles.page}>
      <SegmentHeader
        segments={['货源详情', '承运详情']}
        cur={tab}
        onChange={setTab}
        renderRight={() =>
          data && (
            <Touchable
              accessibilityRole="button"
              accessibilityLabel="承运统计"
              onPress={() => goTo('CarriageSourceSummarySingle', { orderSourceId: id, item: data, routerFrom })}
              style={styles.statisticsButton}
            >
              <Picture name="iconStatisticsBlue" size={px2dp(40)} />
            </Touchable>
          )
        }
      />
      {tab === 1 ? (
        <CarriageWaybillList id={id} orderId={orderId} status={status} routerFrom={routerFrom} />
      ) : (
        <ApiStateView
          apiState={data ? 'success' : loading ? 'loading' : 'failure'}
          errorMessage={failureReason}
          failure={{ onPress: reload }}
        >
          {data ? (
            <ScrollView style={styles.details} contentContainerStyle={styles.content}>
              <SourceDetails source={routerFrom === 'Publish' ? data : withoutNumericStatus(data)} />
              <SourceCarriers carriers={data.carNums ?? []} />
              {waybillNum === undefined ? null : (
                <LabelRows rows={[['运单数', waybillNum]]} style={styles.waybillCount} />
              )}
            </ScrollView>
          ) : null}
        </ApiStateView>
      )}
      {tab === 1 && routerFrom === 'Carriage' ? (
        <View style={styles.bar}>
          <Button.Submit
            text="复制承运车辆信息"
            icon={iconAssets.iconCopyWhite}
            onClick={() => copyVehicleInfo(id)}
            boxStyle={styles.copyButton}
            btnTextStyle={styles.copyButtonText}
          />
        </View>
      ) : null}
    </View>
  );
}

/**
 * `copyButton` has a radius of 44, half its height of 88, which makes its ends fully round.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  statisticsButton: { width: px2dp(88), height: px2dp(88), alignItems: 'center', justifyContent: 'center' },
  details: { backgroundColor: Colors.fill4 },
  content: { paddingBottom: px2dp(40) },
  waybillCount: { marginTop: px2dp(20), paddingHorizontal: px2dp(32), backgroundColor: Colors.fill1 },
  bar: { paddingHorizontal: px2dp(32), paddingVertical: px2dp(16), backgroundColor: Colors.fill1 },
  copyButton: { width: '100%', height: px2dp(88), borderRadius: px2dp(44) },
  copyButtonText: { fontSize: px2dp(32) },
});
