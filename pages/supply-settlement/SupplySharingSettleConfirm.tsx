/*
 * Settles the waybills from the route and sends the ids of the uploaded vouchers along. Confirming
 * follows a fixed order: load the total again, compare it with the one on screen, and submit only
 * if they are equal. `freightTotal` is the amount the user has seen, and `mayBeSettled` remembers
 * a submission without a reply, which changes how a later connection loss is reported.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { closeAndGoTo, pushPage, type ScreenProps, tip, withoutErrorTip } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { SectionTitle } from '@/business/source';
import {
  type AttachedFile,
  BottomSubmitBar,
  DetailHeader,
  joinFileIds,
  showAlert,
  showFailure,
  Upload,
} from '@/common';

import { loadFreightTotal } from './loadFreightTotal';

/** The page where a publisher uploads proof that the freight for some waybills was paid. This settles the waybills. */
export function SupplySharingSettleConfirm({ route }: ScreenProps<'SupplySharingSettleConfirm'>) {
  const { waybillIds } = route.params;
  const [freightTotal, setFreightTotal] = useState(route.params.freightTotal);
  const { enterpriseId: enterprisePay } = useStore().userStore.enterpriseInfo;
  const [vouchers, setVouchers] = useState<AttachedFile[]>([]);
  /** Whether an earlier settlement got no reply. */
  const [mayBeSettled, setMayBeSettled] = useState(false);

  async function confirm() {
    const openBills = () => pushPage('SupplySharingFreightSettleList', { routerFrom: 'Publish' });
    const reportFailure = (reply: ServerReply) => showFailure(reply, openBills, tip, '运费可能已经结算');
    // The carrier may have corrected a weight while the publisher was paying.
    const totalReply = await withoutErrorTip(() => loadFreightTotal(waybillIds));
    // At this point the current attempt has only asked for the total, so the message can say that
    // nothing was submitted. After an earlier submission without a reply that might be untrue, so
    // the failure then goes to `reportFailure`, which warns that the freight may already be
    // settled.
    if (totalReply.isLost && !mayBeSettled) return tip('网络异常，本次结算未提交，请稍后重试');
    if (!totalReply.success) return reportFailure(totalReply);
    const { freightTotal: currentTotal } = totalReply.data;
    // With 500 on screen and 480 from the server, the page switches to 480, names both amounts and
    // stops before submitting. The next tap compares 480 with 480 and goes on.
    if (currentTotal !== freightTotal) {
      setFreightTotal(currentTotal);
      return showAlert(`应付运费已由${freightTotal}元变更为${currentTotal}元，请重新核对`, { isClickBg: false });
    }
    const reply = await api.supply.confirmSettlement({ waybillIds, enterprisePay, payPicId: joinFileIds(vouchers) });
    // The flag is not reset while the page is open, because a later failure doesn't show what
    // became of this submission.
    if (reply.isLost) setMayBeSettled(true);
    if (!reply.success) return reportFailure(reply);
    tip('结算成功');
    closeAndGoTo('SupplySharingFreightDetailList', { routerFrom: 'Publish' });
  }
  return (
    <View style={styles.page}>
      <ScrollView>
        <DetailHeader state="应付运费（元）" stateStyle={styles.caption} amount={freightTotal} style={styles.head} />
        <View style={styles.section}>
          <SectionTitle title="上传付款凭证" />
          <Upload
            fileList={vouchers}
            onChange={setVouchers}
            action="upload?dirName=appSupplySharing"
            selectType="image"
            limit={9}
            icon="cameraCoffee"
            title="添加图片"
            preview
            style={styles.pictures}
          />
        </View>
      </ScrollView>
      <BottomSubmitBar title="确认结算" onSubmit={confirm} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  head: { backgroundColor: Colors.fill1 },
  caption: { fontSize: px2dp(28), color: Colors.text3 },
  section: { marginTop: px2dp(20), paddingHorizontal: px2dp(32), backgroundColor: Colors.fill1 },
  pictures: { paddingVertical: px2dp(24) },
});
