/*
 * Provides the notices shown with certificate photos, all drawn by one shared bar with an icon and
 * a text. The variants differ only in icon, wording and whether they use the warning colours.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';
import { Picture, type PictureName } from '@/images';

/**
 * The warning styles come second in each list, so they replace only the colours and keep the
 * layout.
 */
const Bar = ({ icon, text, isWarning }: { icon: PictureName; text: string; isWarning?: boolean }) => (
  <View style={[styles.bar, isWarning && styles.warning]}>
    <Picture name={icon} size={px2dp(32)} />
    <Text style={[styles.text, isWarning && styles.warningText]}>{text}</Text>
  </View>
);

/** Shows which company the documents are for. */
export const CertiEnterpriseTip = ({ enterpriseName = '' }: { enterpriseName?: string }) => (
  <Bar icon="iconCompanyYellow" text={`所属企业：${enterpriseName}`} />
);

export const CertiRejectTip = ({ auditingReason }: { auditingReason: string }) => (
  <Bar isWarning icon="iconWarningRed" text={`拒绝原因：${auditingReason}`} />
);

/**
 * The text refers to pictures marked in red below, so it needs tiles that get isOutDate further
 * down the screen.
 */
export const CertiExpiredTip = () => (
  <Bar isWarning icon="iconWarningRed" text="证件已过期，请更新下方标红的证件图片" />
);

/**
 * The text takes the remaining width, so a long reason wraps beside the icon.
 */
const styles = StyleSheet.create({
  bar: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(12),
    paddingHorizontal: px2dp(30),
    paddingVertical: px2dp(18),
    backgroundColor: Colors.fill4,
  },
  warning: { backgroundColor: Colors.danger1 },
  text: { flex: 1, fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text4 },
  warningText: { color: Colors.danger4 },
});
