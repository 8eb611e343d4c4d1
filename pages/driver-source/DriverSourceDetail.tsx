/*
 * Shows one cargo source with a button to call the publisher and a button to grab it. Grabbing
 * passes through three steps: the certification check of `authorityStore`, a dialog with the
 * loading dates, and the electric fence check, after which the submit page opens. The dialog
 * offers the call as well, so both places share `callPublisher`.
 */
import { StyleSheet } from 'react-native';

import { api } from '@/app/api';
import { goTo, type ScreenProps, showMessageBox, tip } from '@/app/navigation';
import { store } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { isOpenSource, routeAddressesOf, SourceDetailPage, type SourceRecord } from '@/business/source';
import { _, Button, Text, useServerData } from '@/common';

import { checkElectricFence } from './grab';

/**
 * Turns '2026-12-23 00:00:00' into '2026年12月23日'. A missing time gives an empty text, and a text
 * of another form is only cut to ten characters.
 */
const formatDay = (time = '') => time.slice(0, 10).replace(/^(\d+)-(\d+)-(\d+)$/, '$1年$2月$3日');
const formatLoadingTime = ({ orderStartTime, orderEndTime, loadTime, unLoadTime }: SourceRecord) =>
  `${formatDay(orderStartTime)}到${formatDay(orderEndTime)}${loadTime ?? ''} - ${unLoadTime ?? ''}可装货`;

/**
 * If the check returns false, the driver stays on the detail page.
 */
async function openSubmitPage(source: SourceRecord) {
  if (await checkElectricFence(source)) goTo('SubmitCar', { itemSource: source, ...routeAddressesOf(source) });
}

const callPublisher = (mobile?: string) => (mobile ? _.callPhone(mobile) : tip('暂无货主电话'));

/** Reminds certified drivers of the loading dates before they grab the cargo source. */
const confirmGrab = (source: SourceRecord, mobile?: string) =>
  store.authorityStore.goToGlobalErrorCodeCallBack('driverScene', () =>
    showMessageBox({
      title: '抢单提示',
      content: (
        <Text style={styles.dialogText}>
          {'当前货源是 '}
          <Text style={styles.loadingTime}>{formatLoadingTime(source)}</Text>
          ，若想确认更多货源信息请“联系货主”再进行抢单
        </Text>
      ),
      okText: '下一步',
      cancelText: '联系货主',
      okFn: () => openSubmitPage(source),
      // The cancel button does more than close the dialog: it calls the publisher, and nothing is
      // grabbed.
      cancelFn: () => callPublisher(mobile),
    }),
  );

/** Shows a cargo source with everything a driver wants to know before grabbing it. */
export function DriverSourceDetail({ route }: ScreenProps<'DriverSourceDetail'>) {
  // `item` is missing if the page was opened from a message. It only serves as a second source for
  // the phone number, while the record itself is loaded by `id`.
  const { id, item } = route.params;
  /** The full record may lack the publisher's phone number, which the row from the hall has. */
  const mobileOf = (source: SourceRecord) => source.createMobile || item?.createMobile;
  // `useServerData` is a hook although it stands inside the JSX, so this element must be rendered
  // unconditionally.
  return (
    <SourceDetailPage
      id={id}
      result={useServerData(api.supply.queryDriverSourceDetailById, { id })}
      renderButtons={(source) => (
        <>
          <Button.Submit
            text="联系货主"
            onClick={() => callPublisher(mobileOf(source))}
            boxStyle={[styles.button, styles.callButton]}
            btnTextStyle={styles.callText}
          />
          <Button.Submit
            text={isOpenSource(source) ? '立即抢单' : '不可抢单'}
            disabled={!isOpenSource(source)}
            onClick={() => confirmGrab(source, mobileOf(source))}
            boxStyle={[styles.button, styles.grabButton, !isOpenSource(source) && styles.closedButton]}
            btnTextStyle={styles.text}
          />
        </>
      )}
    />
  );
}

/**
 * `closedButton` has to come after `grabButton` in the style array, because its grey background
 * replaces the orange one.
 */
const styles = StyleSheet.create({
  dialogText: { fontSize: 15, lineHeight: 24, color: Colors.text5 },
  loadingTime: { fontSize: 15, color: '#FF8916' },
  button: { height: px2dp(88), borderRadius: px2dp(44) },
  callButton: { width: px2dp(220), borderWidth: 1, borderColor: Colors.border2, backgroundColor: Colors.fill1 },
  callText: { fontSize: px2dp(30), color: Colors.text5 },
  grabButton: { flex: 1, backgroundColor: '#FA642A' },
  closedButton: { backgroundColor: Colors.border2 },
  text: { fontSize: px2dp(32), fontWeight: 'bold' },
});
