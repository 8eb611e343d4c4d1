/*
 * Draws one vehicle of the list as a card whose content depends on the state of its location
 * service. With an active service the card opens the monitoring page and shows position, last
 * report and a row of shortcuts. Otherwise those details are withheld, and the labels and the
 * right side of the header explain the state or offer to apply. Trailers are handled first in both
 * of these helpers, because the service is not offered for them.
 */
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, listCard, px2dp } from '@/app/theme';
import { isTrailer } from '@/business/tracking';
import { Button, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { formatStoppedState, locationServiceStateCodes, type MonitoredVehicle } from '../monitored';

type ItemProps = { item: MonitoredVehicle };

/**
 * A rounded grey label; `isWaiting` switches it to the warning colours.
 */
const Pill = ({ text, isWaiting }: { text: string; isWaiting?: boolean }) => (
  <Text style={[styles.pill, isWaiting && styles.waitingPill]}>{text}</Text>
);

/** Shows whether the vehicle is driving, or why its location service can't tell. */
function StateLabels({ item }: ItemProps) {
  const code = item.openLocation?.code;
  // Must come before the code checks, otherwise a trailer with an inactive service would be
  // labelled as if it could be activated.
  if (isTrailer(item)) return <Pill text="挂车暂不提供管车服务" />;
  if (code === locationServiceStateCodes.inactive) return <Pill text="未开通管车服务" />;
  if (code === locationServiceStateCodes.requested) return <Pill text="已申请管车服务" isWaiting />;
  // An unknown or missing code gives no label at all. Below this line the service is active, so
  // the driving data may be shown.
  if (code !== locationServiceStateCodes.active) return null;
  // Only the number 1 counts as driving; a missing value is shown as stopped.
  const isDriving = item.online === 1;
  // The second label depends on the first. A driving vehicle shows its speed, for example 62km/h,
  // and a speed of 0 or none gives 0 km/h. A stopped one shows the phrase made from its stop time.
  return (
    <>
      <Text style={[styles.badge, isDriving && styles.drivingBadge]}>{isDriving ? '行驶' : '停驶'}</Text>
      <Pill text={isDriving ? (item.speed ? `${item.speed}km/h` : '0 km/h') : formatStoppedState(item.stopTime)} />
    </>
  );
}

function CardHeaderRight({ item }: ItemProps) {
  const code = item.openLocation?.code;
  // Nothing to offer here: the application is already under way, or the vehicle is a trailer.
  if (code === locationServiceStateCodes.requested || isTrailer(item)) return null;
  if (code !== locationServiceStateCodes.inactive) return <Picture name="iconRightGray02" />;
  // Only a vehicle with an inactive service gets this far. The button lies inside the touchable
  // card and handles its own tap, so the card's handler does not run as well.
  return (
    <Touchable
      accessibilityRole="button"
      hitSlop={12}
      onPress={() => goTo('CarManagerApplyOpenServer', { carId: item.id, carNo: item.carNo ?? '' })}
      style={styles.applyButton}
    >
      <Text style={styles.applyButtonText}>申请开通</Text>
      <Picture name="iconRightBlue" />
    </Touchable>
  );
}

/**
 * The note on whether the report is current appears only beside a known time. With an empty time
 * the line ends after 时间未知, whatever `online` says.
 */
function LastReport({ item: { time, online } }: ItemProps) {
  const isOnline = online === 1;
  return (
    <Text style={styles.detail}>
      {`最后上报：${time || '时间未知'}`}
      {time ? (
        <Text style={isOnline ? styles.normalText : styles.abnormalText}>{isOnline ? '（正常）' : '(离线)'}</Text>
      ) : null}
    </Text>
  );
}

/** A vehicle in the location service's list. */
export function ServerMyCarItem({ item }: ItemProps) {
  const { id: carId, carNo = '', operationRela, address } = item;
  // Decides whether the card can be tapped, whether the address is shown and whether the shortcuts
  // are rendered.
  const hasLocationService = item.openLocation?.code === locationServiceStateCodes.active;
  // A copy with a blank time makes LastReport show an unknown time for a vehicle without the
  // service. The list's own item is not changed.
  const visibleFields = hasLocationService ? item : { ...item, address: '', time: '' };
  // Shared by the plate and the last shortcut. The plate stays usable without the service, while
  // the shortcuts are not rendered then.
  const openDocuments = () => goTo('CarManagerCarInfoServer', { carNo, carId });
  // The texts serve as React keys, so they have to be unique.
  const buttons: [text: string, onClick: () => unknown][] = [
    ['轨迹', () => goTo('CarManagerMapViewLine', { carNo })],
    ['报告', () => goTo('CarManagerRunningReportServer', { carNo })],
    ['运单', () => goTo('CarManagerHistoricalWaybillServer', { carNo })],
    ['查看证件', openDocuments],
  ];
  return (
    <Touchable
      // Without the location service, tapping the card does nothing. `disabled` would also disable the buttons inside
      // the card.
      activeOpacity={hasLocationService ? undefined : 1}
      onPress={hasLocationService ? () => goTo('CarManagerListMonitorDetailServer', { carNo }) : undefined}
      style={styles.card}
    >
      <View style={[styles.row, styles.spaceBetween]}>
        <Touchable accessibilityRole="button" onPress={openDocuments} style={styles.row}>
          <Text style={styles.plate}>{carNo}</Text>
          <View style={[styles.operationBadge, operationRela !== 1 && styles.outOfOperationBadge]}>
            <Picture name={operationRela === 1 ? 'iconSuccessGreen' : 'iconForbidRed'} size={px2dp(24)} />
            <Text style={[styles.operationText, operationRela === 1 ? styles.normalText : styles.abnormalText]}>
              {operationRela === 1 ? '运营' : '停运'}
            </Text>
          </View>
        </Touchable>
        <CardHeaderRight item={item} />
      </View>
      <View style={styles.row}>
        <StateLabels item={item} />
      </View>
      <View style={styles.row}>
        <Picture name="position" size={px2dp(28)} />
        <Text numberOfLines={1} style={styles.detail}>
          {(hasLocationService && address) || '暂未获取到车辆位置'}
        </Text>
      </View>
      <View style={styles.row}>
        <Picture name="iconTime" size={px2dp(28)} />
        <LastReport item={visibleFields} />
      </View>
      {hasLocationService ? (
        <View style={[styles.row, styles.buttons]}>
          {buttons.map(([text, onClick]) => (
            <Button.Submit
              key={text}
              text={text}
              onClick={onClick}
              boxStyle={styles.button}
              btnTextStyle={styles.buttonText}
            />
          ))}
        </View>
      ) : null}
    </Touchable>
  );
}

/**
 * Later styles win, so `badge` is red for a stopped vehicle until `drivingBadge` turns it green.
 * `overflow: 'hidden'` is needed on the labels because iOS does not clip a Text background to its
 * rounded corners without it. In `button`, the undefined width clears one set by an earlier style
 * in the same merge, so that flex can divide the row evenly.
 */
const styles = StyleSheet.create({
  card: { ...listCard, padding: px2dp(24) },
  row: { minHeight: px2dp(52), flexDirection: 'row', alignItems: 'center', gap: px2dp(12) },
  spaceBetween: { justifyContent: 'space-between' },
  plate: { fontSize: px2dp(36), lineHeight: px2dp(50), fontWeight: 'bold', color: Colors.text6 },
  operationBadge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(4),
    paddingHorizontal: px2dp(10),
    borderWidth: 1,
    borderColor: Colors.success2,
    borderRadius: px2dp(8),
  },
  outOfOperationBadge: { borderColor: Colors.danger4 },
  operationText: { fontSize: px2dp(22), lineHeight: px2dp(34) },
  normalText: { color: Colors.success4 },
  abnormalText: { color: Colors.danger4 },
  applyButton: { flexDirection: 'row', alignItems: 'center' },
  applyButtonText: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.primary4 },
  badge: {
    paddingHorizontal: px2dp(12),
    borderRadius: px2dp(6),
    overflow: 'hidden',
    backgroundColor: Colors.danger4,
    fontSize: px2dp(24),
    lineHeight: px2dp(38),
    color: Colors.text1,
  },
  drivingBadge: { backgroundColor: Colors.success4 },
  pill: {
    paddingHorizontal: px2dp(16),
    borderRadius: px2dp(19),
    overflow: 'hidden',
    backgroundColor: Colors.fill4,
    fontSize: px2dp(24),
    lineHeight: px2dp(38),
    color: Colors.text4,
  },
  waitingPill: { backgroundColor: Colors.warning1, color: Colors.warning4 },
  detail: { flex: 1, fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text4 },
  buttons: { marginTop: px2dp(16) },
  button: { flex: 1, width: undefined, height: px2dp(64), borderRadius: px2dp(32), backgroundColor: Colors.primary1 },
  buttonText: { fontSize: px2dp(26), color: Colors.primary4 },
});
