/*
 * Shares a card in two steps, held in one component. Until `driver` is set, the form asks for a
 * phone number and `findDriver` looks it up; after that it shows the driver and the terms, and the
 * same button position runs `submit`. The terms live in local state as text, are cleaned on each
 * change, and are turned into a `ShareCardRequest` only on submission. The caller supplies the
 * request function and decides what happens afterwards.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { DataModule } from '@/app/host';
import { showMessageBox, tip } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { BoxInput, Row, RowValue, showFailure, Text, TextInput, Toggle, Touchable, WideButton } from '@/common';
import { Picture } from '@/images';

import { cleanCardAmount, cleanCount } from './amounts';
import type { Driver, ShareCardRequest } from './apiTypes';

/**
 * `legalCustId` goes into the driver lookup and `accountCarownerId` into the share request.
 */
export type ShareableCard = { accountCarownerId?: string; legalCustId?: string };

type ShareCardFormProps = {
  card: ShareableCard;
  /** Sends the request that shares the card. */
  shareCard: (request: ShareCardRequest) => Promise<ServerReply>;
  /**
   * Passed as the OK action of the success message, so it isn't called directly when the reply
   * arrives.
   */
  onDone: () => unknown;
  /** Opens the list of drivers the card is shared with, on top of the form. */
  openShareRecords: () => unknown;
  /** The card's name and what it is used for, as shown in the form. */
  name?: string;
  /**
   * Inserted into the placeholders and into the text shown when the amount is unlimited.
   */
  purpose?: string;
};

/**
 * Shows a message with a single OK button; `okFn` is optional and is for steps that must wait for
 * the user's confirmation.
 */
const showMessage = (text: string, okFn?: () => unknown) =>
  showMessageBox({ title: '提示', text, okText: '确定', okFn, isClickBg: false });

type LimitRowProps = {
  title: string;
  noLimitText: string;
  placeholder: string;
  unit: string;
  /**
   * Applied to the text on each change, before it reaches `onChange`. The row also compares this
   * function by identity with `cleanCount` to pick the keyboard without a decimal point, so a
   * wrapper around `cleanCount` would bring up the decimal keyboard.
   */
  cleanText: (text: string) => string;
  /** The maximum number of uses or the maximum amount, as typed. Null if there is no limit. */
  value: string | null;
  /**
   * Receives the cleaned text while the user types, an empty string when the toggle is switched
   * on, and null when it is switched off. Switching off therefore discards what was typed.
   */
  onChange: (value: string | null) => void;
};

/**
 * One limit with its toggle. The toggle has no state of its own: it is on whenever `value` isn't
 * null, so an empty string still counts as a limit and keeps the input visible.
 */
const LimitRow = ({ title, noLimitText, placeholder, unit, cleanText, value, onChange }: LimitRowProps) => (
  <Row label={title} style={styles.row}>
    <View style={styles.limit}>
      {value === null ? (
        <Text style={styles.noLimit}>{noLimitText}</Text>
      ) : (
        <>
          <TextInput
            value={value}
            placeholder={placeholder}
            maxLength={11}
            keyboardType={cleanText === cleanCount ? 'number-pad' : 'decimal-pad'}
            onChangeText={(text) => onChange(cleanText(text))}
            style={styles.limitInput}
          />
          <Text style={styles.unit}>{unit}</Text>
        </>
      )}
      <Toggle label={title} value={value !== null} onValueChange={(isLimited) => onChange(isLimited ? '' : null)} />
    </View>
  </Row>
);

/** Shares a card with another driver. The user finds the driver by phone number, then sets the terms. */
export function ShareCardForm({ card, shareCard, name = '油卡', purpose = '加油', ...props }: ShareCardFormProps) {
  const [phone, setPhone] = useState('');
  const [driver, setDriver] = useState<Driver>();
  const [deadline, setDeadline] = useState('');
  // Null means unlimited, an empty string means that the limit is switched on but not filled in
  // yet, and "5" means five uses. `submit` depends on the difference between the first two;
  // `maxAmount` works the same way.
  const [maxUses, setMaxUses] = useState<string | null>(null);
  const [maxAmount, setMaxAmount] = useState<string | null>(null);

  async function findDriver() {
    const reply = await api.oil.getDriverByPhone({ phone, legalCustId: card.legalCustId });
    if (!reply.success) return reply.msg && showMessage(reply.msg);
    // A driver without a `custId` is treated as not found, because the share request identifies
    // the driver by it. Setting `driver` moves the form to the terms, and the button's `key`
    // changes with it, so React mounts a new button instead of carrying state over from the search
    // step.
    if (reply.data?.custId) setDriver(reply.data);
    else showMessage('用户未注册或未实名');
  }

  async function selectDeadline() {
    const today = dayjs().format('YYYY-MM-DD');
    // The picker opens at the date chosen earlier, or at today if there is none.
    const dateOptions = { defaultTime: deadline || today, minTime: today };
    // The picker's pattern is spelled differently from the dayjs one above, but both must produce
    // the same shape, such as "2024-05-06", because the two results are compared as strings.
    const day = await DataModule.selectDate({ format: 'yyyy-MM-dd', title: '选取日期', ...dateOptions });
    // Without a chosen day, the earlier deadline stays as it is.
    if (!day) return;
    // Zero-padded dates with the year first sort correctly as text: "2024-05-06" < "2024-05-10".
    // Today itself is accepted, as the share then runs until the end of the day.
    if (day < today) tip('截止日期不能早于当前');
    else setDeadline(day);
  }

  async function submit() {
    // The checks run in the order of the fields on screen and stop at the first gap, so the user
    // sees one hint at a time. Null passes the two limit checks, since an unlimited share needs no
    // number.
    if (!deadline) return tip('请输入截至日期');
    if (maxUses === '') return tip('请输入限制次数');
    if (maxAmount === '') return tip('请输入限制金额');
    // The share starts at the moment of submission and ends in the last second of the chosen day.
    // Each limit becomes a flag and a value: `maxUses` null gives `isLimit` "N" with an empty
    // `empowerNum`, while "5" gives "Y" with "5".
    const reply = await shareCard({
      accountCarownerId: card.accountCarownerId,
      carNo: driver?.carNo,
      driverCustId: driver?.custId,
      empowerStartTime: dayjs().format('YYYY-MM-DD HH:mm:ss'),
      empowerEndTime: `${deadline} 23:59:59`,
      isLimit: maxUses === null ? 'N' : 'Y',
      empowerNum: maxUses ?? '',
      isQuota: maxAmount === null ? 'N' : 'Y',
      authBalance: maxAmount ?? '',
    });
    // The failure branch also hands over the way to the share records and a text saying that the
    // share may already have taken effect, because a failed reply doesn't prove that nothing was
    // shared.
    if (reply.success) showMessage(`授权成功，您可通过授权记录收回${name}授权。`, props.onDone);
    else showFailure(reply, props.openShareRecords, (text) => showMessage(text || '授权失败'), '授权可能已经生效');
  }

  // The notes follow the step: general advice during the search, then what ends the share. Each
  // note is its own React key, so the texts within one step must differ.
  const notes = driver
    ? [`到达截止日期24时，${name}将自动收回；`, `到达限制次数，${name}将自动收回；`]
    : [`您可将${name}账户共享至其他司机共同使用；授权到期后，自动停止授权；`];
  return (
    <View style={[styles.page, driver && styles.grey]}>
      <ScrollView keyboardShouldPersistTaps="handled">
        {driver ? (
          <>
            <View style={styles.section}>
              <Row style={styles.row} label="手机号" right={<RowValue value={driver.mobile} />} />
              <Row style={styles.row} label="姓名" right={<RowValue value={driver.name} />} />
              <Row style={styles.row} label="车牌号" right={<RowValue value={driver.carNo} />} />
            </View>
            <View style={styles.section}>
              <Touchable accessibilityRole="button" onPress={selectDeadline}>
                <Row
                  label="截止日期"
                  required
                  right={
                    <>
                      <RowValue value={deadline} placeholder="无截止日期" />
                      <Picture name="icon_right" size={14} />
                    </>
                  }
                  style={styles.row}
                />
              </Touchable>
              <LimitRow
                title="限制次数"
                noLimitText="不限制次数使用"
                placeholder={`请输入最大${purpose}次数`}
                unit="次"
                cleanText={cleanCount}
                value={maxUses}
                onChange={setMaxUses}
              />
              <LimitRow
                title="限制金额"
                noLimitText={`不限制${purpose}金额`}
                placeholder={`请输入最大${purpose}金额`}
                unit="元"
                cleanText={cleanCardAmount}
                value={maxAmount}
                onChange={setMaxAmount}
              />
            </View>
          </>
        ) : (
          <View style={styles.driverSearch}>
            <Text style={styles.title}>输入手机号</Text>
            <BoxInput
              value={phone}
              placeholder={`请输入获取${name}用户的手机号`}
              maxLength={11}
              keyboardType="numeric"
              onChangeText={(text) => setPhone(text.replace(/\D/g, ''))}
              style={styles.phone}
            />
          </View>
        )}
        <WideButton
          key={driver ? 'terms' : 'find'}
          text={driver ? '确认授权' : '下一步'}
          disabled={!driver && !phone}
          onClick={driver ? submit : findDriver}
          style={styles.button}
        />
      </ScrollView>
      <View style={styles.notes}>
        <Text style={styles.notesTitle}>温馨提示：</Text>
        {notes.map((note) => (
          <Text key={note} style={styles.note}>
            {note}
          </Text>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  grey: { backgroundColor: Colors.fill4 },
  section: { marginBottom: px2dp(20), backgroundColor: Colors.fill1 },
  row: { minHeight: px2dp(104), paddingHorizontal: px2dp(32) },
  driverSearch: { padding: px2dp(48) },
  title: { fontSize: px2dp(44), lineHeight: px2dp(60), fontWeight: 'bold', color: Colors.text6 },
  phone: { marginTop: px2dp(40) },
  button: { width: 'auto', marginHorizontal: px2dp(48), marginTop: px2dp(24) },
  limit: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: px2dp(12) },
  noLimit: { fontSize: px2dp(28), color: Colors.text3 },
  limitInput: { flex: 1, height: px2dp(80), fontSize: px2dp(28), textAlign: 'right' },
  unit: { fontSize: px2dp(28), color: Colors.text5 },
  notes: { padding: px2dp(40) },
  notesTitle: { fontSize: px2dp(28), lineHeight: px2dp(40), fontWeight: '500', color: '#A5825B' },
  note: { marginTop: px2dp(8), fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text3 },
});
