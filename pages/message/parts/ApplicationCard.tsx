/*
 * Draws one application from two sources: the item supplies the state and the creation time, and
 * the JSON in its content supplies the applicant and the decision. The state selects one of two
 * layouts, with accept and reject buttons while the application is pending, or with the auditor
 * and a stamp once it is handled. The card holds no state and sends no request; the button presses
 * go straight to the callbacks of the parent.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { parseRecord } from '@/app/utils/parseRecord';
import { Button, QVTag, Text } from '@/common';
import { Picture, type PictureName } from '@/images';

import type { TodoItem } from '../apiTypes';

type MemberApplication = {
  entName: string;
  userNickName: string;
  mobile: string;
  auditName: string;
  /** 1 = accepted, 3 = rejected. */
  auditState: number;
};

/**
 * Keyed by auditState. A code that is not listed gives undefined, which the card treats as having
 * no stamp.
 */
const stamps: Record<number, PictureName | undefined> = { 1: 'iconTagAgreeBlue', 3: 'iconTagRejectGray' };

type ApplicationCardProps = {
  item: TodoItem;
  /**
   * Blocks both buttons together, so a parent can set it while one decision is being sent and
   * prevent a second, opposite one.
   */
  disabled: boolean;
  onAgree: () => unknown;
  onRefuse: () => unknown;
};

/**
 * An application to join the company, with buttons to accept or reject it, or the name of the user who made the
 * decision.
 */
export function ApplicationCard({ item, disabled, onAgree, onRefuse }: ApplicationCardProps) {
  const { todoState, createTime } = item;
  // The fallback to an empty object is needed because destructuring null or undefined would throw.
  // An item whose content yields no record is still drawn, with blank names and an auditState of
  // 0, which matches no stamp.
  const {
    entName,
    userNickName,
    mobile,
    auditName,
    auditState = 0,
  } = parseRecord<MemberApplication>(item.content) ?? {};
  const isPending = todoState === 0;
  const isHandled = todoState === 1;
  const stamp = isHandled && stamps[auditState];
  return (
    <View style={styles.card}>
      <View style={styles.columns}>
        <View style={styles.applicant}>
          <Text style={styles.enterprise}>{entName}</Text>
          <Text style={[styles.name, isHandled && styles.handledName]}>
            {userNickName}
            {mobile ? <Text style={styles.mobile}>{`(${mobile})`}</Text> : null}
          </Text>
          <Text style={styles.time}>{`申请时间：${createTime || '--'}`}</Text>
          {isHandled ? <QVTag name={`审核人：${auditName ?? ''}`} type="blue" style={styles.auditor} /> : null}
        </View>
        <View style={styles.state}>
          {isPending ? <QVTag name="待处理" type="orange" /> : <QVTag name="已处理" />}
          {stamp ? <Picture name={stamp} size={px2dp(112)} style={styles.stamp} /> : null}
        </View>
      </View>
      {isPending ? (
        <View style={styles.buttons}>
          <Button.Submit
            text="拒绝"
            disabled={disabled}
            onClick={onRefuse}
            boxStyle={[styles.button, styles.refuseButton]}
            btnTextStyle={[styles.buttonText, styles.refuseButtonText]}
          />
          <Button.Submit
            text="同意"
            disabled={disabled}
            onClick={onAgree}
            boxStyle={[styles.button, styles.agreeButton]}
            btnTextStyle={[styles.buttonText, styles.agreeButtonText]}
          />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    marginTop: px2dp(24),
    marginHorizontal: px2dp(24),
    padding: px2dp(28),
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  columns: { flexDirection: 'row' },
  applicant: { flex: 1, alignItems: 'flex-start' },
  enterprise: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text4 },
  name: {
    marginTop: px2dp(12),
    fontSize: px2dp(36),
    lineHeight: px2dp(52),
    fontWeight: 'bold',
    color: Colors.text6,
  },
  handledName: { color: Colors.text3 },
  mobile: { fontSize: px2dp(28), fontWeight: 'normal', color: Colors.text3 },
  time: { marginTop: px2dp(12), fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text3 },
  auditor: { marginTop: px2dp(16) },
  state: { alignItems: 'flex-end', marginLeft: px2dp(16) },
  stamp: { marginTop: px2dp(12) },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: px2dp(20), marginTop: px2dp(20) },
  button: {
    width: px2dp(148),
    height: px2dp(64),
    borderWidth: 1,
    borderRadius: px2dp(32),
    backgroundColor: Colors.fill1,
  },
  buttonText: { fontSize: px2dp(28) },
  refuseButton: { borderColor: Colors.danger4 },
  refuseButtonText: { color: Colors.danger4 },
  agreeButton: { borderColor: Colors.primary4 },
  agreeButtonText: { color: Colors.primary4 },
});
