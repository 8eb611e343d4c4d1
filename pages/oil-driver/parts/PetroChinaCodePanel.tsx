/*
 * Decides what the PetroChina card area shows: the pay code, the menu for organisation cards, a
 * notice, or the loading and failure states. `PetroChinaCodePanel` draws the frame with the button
 * for changing cards, while `PanelContent` runs through ordered checks and reaches the pay code
 * only when account, system status and permission are all there. The components keep no state;
 * everything comes through the props, which are passed on whole.
 */
import { StyleSheet, View } from 'react-native';

import { goTo, showMessageBox } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Clock, CodeCard, CodeTitle, PayCodeView, type usePayCode } from '@/business/paycode';
import { Loading, PictureMessage, QVEmpty, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import type { PetroChinaCode } from '../apiTypes';
import { type DriverCards, hasUsablePetroChinaCard, isOrganisationAccount } from '../records';
import type { usePetroChinaCard } from '../usePetroChinaCard';

import { CanOilStatusMask } from './CanOilStatusMask';
import { OrgOilCardMenu } from './OrgOilCardMenu';

/**
 * Includes all that `usePetroChinaCard` returns, so the parent can spread the hook's result and
 * this type follows the hook.
 */
type PetroChinaCodePanelProps = ReturnType<typeof usePetroChinaCard> & {
  cards: DriverCards;
  /**
   * Undefined until the first data for the account has arrived; the balance then reads "--". With
   * data but an empty or zero balance it reads "¥0.00".
   */
  detail?: PetroChinaCode;
  payCode: ReturnType<typeof usePayCode>;
};

/**
 * Encoded instead of the pay code while refuelling is refused, so that nobody can pay with the code under the overlay.
 */
const placeholderCode = 'Tarnvik';

function PetroChinaPayCode({ detail, payCode, permissionStatus, loadPermission }: PetroChinaCodePanelProps) {
  // A missing status is not a refusal. `PanelContent` shows this component only once the status is
  // there, so here a falsy `resultData` decides.
  const isRefuellingRefused = permissionStatus && !permissionStatus.resultData;
  // The tile cuts the plates off after one line, so a press opens the full text. Without any text
  // the tile is disabled and has no arrow.
  const platesText = detail?.carNoStr;
  const showPlates = () => showMessageBox({ title: '所有车牌号', text: platesText, okText: '确定' });
  return (
    <>
      <CodeTitle text="请告诉加油员：" boldText="使用企业加油" />
      <Clock />
      <View style={styles.code}>
        <PayCodeView
          {...payCode}
          text={isRefuellingRefused ? placeholderCode : payCode.text}
          onReplace={payCode.replaceCode}
        >
          {isRefuellingRefused && (
            <CanOilStatusMask canOilStatus={permissionStatus} queryCanOilStatus={() => loadPermission()} />
          )}
        </PayCodeView>
      </View>
      <View style={styles.tiles}>
        <View style={styles.tile}>
          <Text style={styles.label}>可用加油额度:</Text>
          <Text numberOfLines={1} style={styles.value}>
            {detail ? `¥${detail.balanceMoney || '0.00'}` : '--'}
          </Text>
        </View>
        <Touchable accessibilityRole="button" disabled={!platesText} onPress={showPlates} style={styles.tile}>
          <View style={styles.labelRow}>
            <Text style={styles.label}>车牌号</Text>
            {platesText ? <Picture name="iconRightGray02" size={px2dp(24)} /> : null}
          </View>
          <Text numberOfLines={1} style={styles.value}>
            {platesText}
          </Text>
        </Touchable>
      </View>
    </>
  );
}

/**
 * The order of the checks is part of the logic: each one relies on those before it, and the first
 * that applies hides all later reasons.
 */
function PanelContent(props: PetroChinaCodePanelProps) {
  const { cards, account, systemStatus, permissionStatus, failed, load } = props;
  // Returned only where data is still missing, so a failed reload does not push away content that
  // can be shown. After a failure it offers `load` again.
  const placeholder = failed ? (
    <PictureMessage picture="network_error" lines="油卡加载失败" button={{ text: '重新加载', onClick: load }} />
  ) : (
    <Loading />
  );
  if (!cards.petroChina.length)
    return <QVEmpty emptyImg="empty01" title="暂无油卡" desc="请联系企业管理员开通油卡账户~" />;
  // `undefined` means that the account is not loaded yet, whereas `null` means that there is none.
  // Only `undefined` may stop here; `null` has to reach the notice further down.
  if (account === undefined || !systemStatus) return placeholder;
  // An upgrade comes before the account checks, so it is announced even to a driver whose cards
  // are all unusable.
  if (!systemStatus.systemState) {
    const reason = '系统升级期间，加油服务不能使用，给您带来不便请谅解。具体升级时间如下:';
    return <QVEmpty emptyImg="empty02" title="系统升级中" desc={[reason, systemStatus.alterMsg]} />;
  }
  if (!account || !hasUsablePetroChinaCard(cards))
    return <QVEmpty emptyImg="empty01" title="暂无可用油卡" desc="请联系企业开通油卡账户~" />;
  // Leaves before the permission is looked at, so the menu for organisation cards does not wait
  // for it.
  if (isOrganisationAccount(account)) return <OrgOilCardMenu currentEnterprise={account} />;
  return permissionStatus ? <PetroChinaPayCode {...props} /> : placeholder;
}

/** The panel for the PetroChina card: shows its pay code, or why there is none. */
export function PetroChinaCodePanel(props: PetroChinaCodePanelProps) {
  const { cards, account, failed } = props;
  const missingAccountText = failed ? '油卡加载失败' : '油卡加载中...';
  // Text for each state of the account: loading or failed while it is undefined, "暂无可用油卡" if it is
  // null or has an empty `entName`, otherwise the name. With three cards the note reads "换卡(3张)".
  const button = {
    icon: 'iconCompanyGray',
    text: account === undefined ? missingAccountText : account?.entName || '暂无可用油卡',
    note: `换卡(${cards.petroChina.length}张)`,
    onClick: () => goTo('OilPlatformEnterpriseSelect', { currentEnterprise: account, current: 0 }),
  } as const;
  // A driver without PetroChina cards has nothing to change, so the button is left out.
  return (
    <CodeCard button={cards.petroChina.length ? button : undefined}>
      <PanelContent {...props} />
    </CodeCard>
  );
}

const styles = StyleSheet.create({
  code: { marginVertical: px2dp(28) },
  tiles: { width: '100%', flexDirection: 'row', gap: px2dp(20) },
  tile: { flex: 1, padding: px2dp(20), borderRadius: px2dp(12), backgroundColor: Colors.fill2 },
  labelRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  label: { fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text3 },
  value: { marginTop: px2dp(6), fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
});
