/*
 * Renders one published source and decides which actions its publisher gets, from the tab type,
 * the status code and the number of signed-up vehicles. The list may be out of date, so actions
 * that depend on this number ask for it again on tap and only then open a dialog or a page. The
 * card itself changes nothing on the platform: cancelling and changing the vehicle count are
 * handed to the callbacks of the parent list.
 */
import { StyleSheet, View } from 'react-native';

import { goTo, remountAndGoTo, showMessageBox, tip } from '@/app/navigation';
import { Colors, listCard, px2dp } from '@/app/theme';
import { formatDayAndTime, routeLabelsOf } from '@/business/source';
import { formatGoods } from '@/business/source/source';
import { SourcePrice } from '@/business/source/SourcePrice';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

import type { PublishedSource } from '../publishedSource';
import { formatSignedUpMessage } from '../validateSourceForm';

import { StatusTag } from './StatusTag';

type PublishedSourceCardProps = {
  detail: PublishedSource;
  /** 1 = the user's own sources, 2 = those of their colleagues. */
  type: number;
  /**
   * Returns how many vehicles have signed up by now, or undefined if this is unknown. If the platform refuses to count
   * them, uses the source's own count, but not if `accuracy` is "exact".
   */
  countSignedUpVehicles: (source: PublishedSource, accuracy?: 'exact') => Promise<number | undefined>;
  /**
   * Called only after the user has confirmed the message box.
   */
  cancellationOfOrderSource: (id: string) => unknown;
  /**
   * Called only for sources without assigned carriers. The others are changed on a page of their
   * own.
   */
  changeCarNumber: (id: string) => unknown;
};

/** Returns the actions that the publisher can take for a source, the most common one last. */
function createActions({ detail, type, ...props }: PublishedSourceCardProps) {
  // `carQuotaSur` is used as the number of vehicles that have signed up when the list was loaded.
  // A missing value counts as 0.
  const { id, carQuotaSur: signedUpCount = 0, carNums } = detail;
  // A source without a status gets -1, which matches none of the codes below. It can then be
  // published again, but not cancelled or edited.
  const status = detail.status?.code ?? -1;
  // This splits the user's own sources in two: those with these codes can be cancelled, and all
  // others offer "再发一单" instead.
  const isCancellable = [0, 4, 5].includes(status);
  // Wraps an action in a tap handler that first fetches the current count. If the count is
  // unknown, the action is dropped here without a message, so telling the user is up to
  // `countSignedUpVehicles`.
  const withSignedUpCount = (onCounted: (count: number) => void, accuracy?: 'exact') => async () => {
    const count = await props.countSignedUpVehicles(detail, accuracy);
    if (count !== undefined) onCounted(count);
  };
  // The question depends on the fresh count, not on the one in the list. A button labelled "取消货源"
  // can therefore still lead to the text about vehicles that have signed up, for example when the
  // list says 0 and the platform now says 2.
  const confirmCancellation = withSignedUpCount((count) =>
    showMessageBox({
      title: '提醒',
      text: count ? `该货源已有${count}辆车报名，您是否要终止该货源发布(不影响已报名车辆)?` : '您是否要取消该货源？',
      okText: '确定',
      cancelText: '取消',
      // Vehicles can still sign up while the message box is open, since the count isn't fetched
      // again here.
      okFn: () => props.cancellationOfOrderSource(id),
    }),
  );
  // A copy is a new source, so the vehicles that signed up for this one don't matter and no count
  // is needed.
  const openCopyForm = () => goTo('SupplySharingReleaseSource', { id, type: 'copy', sourceType: undefined });
  // The button is only offered while the list shows no signed-up vehicles, but one may have joined
  // since. Any count above 0 now blocks the form and shows a message instead.
  const openEditForm = withSignedUpCount((count) => {
    if (count) tip(formatSignedUpMessage(count));
    else goTo('SupplySharingReleaseSource', { id, type: 'edit' });
  });
  // Needs the "exact" count. The fallback to the source's own number would match the number it is
  // compared with here, and the page would open with data that nobody has confirmed.
  const openQuotaForm = withSignedUpCount((count) => {
    // The next page needs an up-to-date `detail`. If the count has changed, the list is already reloading: ask the user
    // to check it and tap again.
    if (count !== Number(signedUpCount)) tip(`该货源已有${count}辆车报名，请核对后再修改`);
    else goTo('SupplySharingModifyCarNums', { data: detail });
  }, 'exact');
  // With assigned carriers the quota page opens, because it receives the whole source including
  // `carNums`. Without them a single total is enough, which the parent asks for in a dialog.
  const openCarCountForm = () => (carNums?.length ? openQuotaForm() : props.changeCarNumber(id));
  const showVehicles = () => remountAndGoTo('SupplySharingLiveTransportTab', { orderSourceId: id });

  // Conditions that don't hold leave `false` in the array, which the filter removes. An own source
  // with status 4 and no vehicles gets "取消货源", "编辑" and "修改车数"; with 2 vehicles it gets "终止发布",
  // "修改车数" and "车辆位置". A colleague's source offers at most "车辆位置". The texts serve as React keys,
  // so two actions shown together must not share one.
  return [
    type === 1 && isCancellable && { text: signedUpCount ? '终止发布' : '取消货源', onClick: confirmCancellation },
    type === 1 && !isCancellable && { text: '再发一单', onClick: openCopyForm },
    type === 1 && isCancellable && !signedUpCount && { text: '编辑', onClick: openEditForm },
    type === 1 && status === 4 && { text: '修改车数', onClick: openCarCountForm },
    signedUpCount > 0 && { text: '车辆位置', onClick: showVehicles, isMain: true },
  ].filter((action) => action !== false);
}

/**
 * An empty address also shows "--", so the line keeps its place in the route.
 */
const Place = ({ color, children }: { color: string; children?: string }) => (
  <View style={styles.place}>
    <View style={[styles.dot, { backgroundColor: color }]} />
    <Text numberOfLines={1} style={styles.address}>
      {children || '--'}
    </Text>
  </View>
);

/** A source in its publisher's list: its status, its carriers, and buttons for the possible actions. */
export function PublishedSourceCard(props: PublishedSourceCardProps) {
  const { detail, type } = props;
  const { startAddress, endAddress } = routeLabelsOf(detail);
  // Carriers without a name are left out. If none remain, the card omits the whole line.
  const carrierNames = (detail.carNums ?? []).map(({ enterpriseName }) => enterpriseName).filter(Boolean);
  return (
    <Touchable onPress={() => goTo('SupplySharingSourceDetail', { id: detail.id })} style={styles.card}>
      <View style={styles.row}>
        <Text numberOfLines={1} style={[styles.smallText, styles.fill]}>
          {`${formatDayAndTime(detail.createTime)} 发布${type === 2 && detail.createrName ? ` · ${detail.createrName}` : ''}`}
        </Text>
        <StatusTag status={detail.status} reason={detail.reason} />
      </View>
      <View style={styles.route}>
        <View style={styles.fill}>
          <Place color={Colors.success4}>{startAddress}</Place>
          <Place color={Colors.danger4}>{endAddress}</Place>
        </View>
        <View style={styles.count}>
          <Text style={styles.smallText}>
            <Text style={styles.signedUpCount}>{detail.carQuotaSur ?? 0}</Text>
            {`/${detail.carQuota ?? '--'}车`}
          </Text>
          <Text style={styles.smallText}>已报名</Text>
        </View>
      </View>
      <View style={styles.row}>
        <Picture name="iconWaybillNormalGray" size={px2dp(32)} />
        <Text numberOfLines={1} style={styles.detail}>
          {formatGoods(detail)}
        </Text>
      </View>
      {carrierNames.length ? (
        <View style={styles.row}>
          <Picture name="iconTruck02Gray" size={px2dp(32)} />
          <Text numberOfLines={1} style={styles.detail}>{`指定承运方：${carrierNames.join('、')}`}</Text>
        </View>
      ) : null}
      <View style={styles.price}>
        <SourcePrice source={detail} />
      </View>
      <View style={styles.actions}>
        {createActions(props).map(({ text, onClick, isMain }) => (
          <Touchable
            key={text}
            accessibilityRole="button"
            onPress={onClick}
            style={[styles.button, isMain && styles.mainButton]}
          >
            <Text style={[styles.buttonText, isMain && styles.mainText]}>{text}</Text>
          </Touchable>
        ))}
      </View>
    </Touchable>
  );
}

/**
 * `fill` and the `flex: 1` of the texts let long names shrink to one line, while the status tag
 * and the vehicle count keep their width.
 */
const styles = StyleSheet.create({
  card: { ...listCard, padding: px2dp(24) },
  row: { minHeight: px2dp(48), flexDirection: 'row', alignItems: 'center', gap: px2dp(10) },
  fill: { flex: 1 },
  smallText: { fontSize: px2dp(24), lineHeight: px2dp(40), color: Colors.text3 },
  route: { flexDirection: 'row', marginVertical: px2dp(12) },
  place: { minHeight: px2dp(56), flexDirection: 'row', alignItems: 'center' },
  dot: { width: px2dp(16), height: px2dp(16), borderRadius: px2dp(8), marginRight: px2dp(16) },
  address: { flex: 1, fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  count: { marginLeft: px2dp(20), alignItems: 'center', justifyContent: 'center' },
  signedUpCount: { fontSize: px2dp(36), fontWeight: 'bold', color: Colors.primary4 },
  detail: { flex: 1, fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text4 },
  price: { flexDirection: 'row', marginTop: px2dp(12) },
  actions: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    gap: px2dp(16),
    marginTop: px2dp(16),
  },
  button: {
    height: px2dp(60),
    justifyContent: 'center',
    paddingHorizontal: px2dp(26),
    borderRadius: px2dp(30),
    borderWidth: 1,
    borderColor: Colors.border2,
  },
  mainButton: { borderColor: Colors.primary4, backgroundColor: Colors.primary1 },
  buttonText: { fontSize: px2dp(26), color: Colors.text5 },
  mainText: { color: Colors.primary4 },
});
