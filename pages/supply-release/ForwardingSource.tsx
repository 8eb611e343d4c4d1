/*
 * Sends the prices for a forwarded source, but only after comparing the form with the platform's
 * current record. `submit` validates the input and runs one of two checks. A check that finds a
 * difference puts the new values into the state, shows an alert and returns false, so nothing is
 * sent. The user then has to submit again, which repeats the check against the updated form.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goBack, pushPage, type ScreenProps, sendDeviceEvent, tip } from '@/app/navigation';
import { requireData } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import type { Amount } from '@/app/utils';
import { formatPriceUnit } from '@/business/freight';
import { type CarriedSource, carriedSourceListProps, fixedPriceOf } from '@/business/source';
import {
  _,
  Button,
  createChangeMerger,
  FormInput,
  loadCurrentRow,
  QVHeader,
  showAlert,
  showFailure,
  Text,
} from '@/common';
import { isSame } from '@/common/data/isSame';

import { OptionCards } from './parts/OptionCards';

/** Returns an empty string for a price that was never set, which the platform returns as "0.00". */
const formatPrice = (price?: Amount) => (Number(price ?? 0) ? String(price) : '');

/**
 * The form's prices and the platform's both pass through `pricesOf`, so they can be compared as
 * strings: 300 becomes "300", and "0.00" becomes an empty string.
 */
type DriverPrices = Pick<CarriedSource, 'driverJmPer' | 'driverLsPer'>;
const pricesOf = ({ driverJmPer, driverLsPer }: DriverPrices) => ({
  driverJmPer: formatPrice(driverJmPer),
  driverLsPer: formatPrice(driverLsPer),
});

/**
 * `Number` drops trailing zeros, so "118.00" and 118 give the same text. A price of zero or an
 * empty one is shown as agreed by phone, without a unit.
 */
type ConsignorPrice = { freightConsignorPer?: number | string; freightUnit?: string };
const formatConsignorPrice = (price: number | string, unit?: string) =>
  Number(price) ? `${Number(price)}${formatPriceUnit(unit)}` : '电话议价';

/** The sources whose prices can still be changed: forwarded sources with vehicles still on the road. */
const forwardedSourceListProps = {
  ...carriedSourceListProps,
  params: { ...carriedSourceListProps.params, status: 2, isForward: 1 },
  pageSize: 50,
};

type PriceInputProps = { name: string; unit?: string; value: string; onChange: (price: string) => void };

/**
 * `keyboardType` only selects the keyboard and cannot keep out pasted text, so the input goes
 * through `_.clearNoNum` before it reaches the state.
 */
const PriceInput = ({ name, unit, value, onChange }: PriceInputProps) => (
  <FormInput
    label={name}
    value={value}
    onChange={(text) => onChange(_.clearNoNum(text))}
    keyboardType="decimal-pad"
    placeholder="请输入运价"
    unit={`元/${unit ?? ''}`}
  />
);

/**
 * Lets the user forward a cargo source to drivers, at the consignor's price or at the company's own prices, and change
 * these prices later.
 */
export function ForwardingSource({ route: { params } }: ScreenProps<'ForwardingSource'>) {
  const { id, title } = params;
  // The title also selects the operation. It must match this text exactly, otherwise the page
  // changes the prices of a source instead of forwarding it.
  const forwardsSource = title === '转发货源';
  // 0 stands for the consignor's price and 1 for the company's own prices, as in the options of
  // `OptionCards`.
  const [mode, setMode] = useState(forwardsSource ? 0 : 1);
  const [driverPrices, setDriverPrices] = useState(() => pricesOf(forwardsSource ? {} : params));
  // The merger is a function, and React calls any function passed to `useState` or to a setter.
  // Hence the extra arrow function here and in `checkLatestPrices`.
  const [mergePrices, setMergePrices] = useState(() => createChangeMerger(driverPrices));
  const { driverJmPer, driverLsPer } = driverPrices;
  const [{ freightConsignorPer = '', freightUnit }, setConsignorPrice] = useState<ConsignorPrice>(params);

  // In the route parameters `freightUnit` is the name of the unit, while a loaded source has an
  // object there, so the name is taken out.
  const loadForwardedSource = () =>
    loadCurrentRow<CarriedSource, typeof forwardedSourceListProps.params>(
      { ...params, freightUnit: undefined },
      forwardedSourceListProps,
    );
  // A source about to be forwarded is queried by its ID, not looked up in the list of forwarded
  // sources. If the platform refuses, its message is shown and the result is undefined, which
  // stops the submission.
  async function loadSource() {
    if (!forwardsSource) return loadForwardedSource();
    const reply = await requireData(api.supply.queryOrderSourceDetailById({ id, mark: 1 }));
    return reply.success ? reply.data : void tip(reply.msg);
  }

  /** Returns whether the form has the consignor's latest price. If not, shows it and asks the user to check it. */
  async function checkConsignorPrice() {
    const source = await loadSource();
    if (!source) return false;
    // A reply may omit the price, or the name of its unit.
    const price = fixedPriceOf({ freightConsignorPer, ...source }) ?? '';
    const unit = source.freightUnit?.name || freightUnit;
    const priceText = formatConsignorPrice(price, unit);
    // Comparing the displayed texts covers price and unit together: "118.00" with 吨 equals 118
    // with 吨, but 100 or another unit does not. If the form has no unit, it borrows the one just
    // loaded, so a missing unit alone is not a change.
    if (priceText === formatConsignorPrice(freightConsignorPer, freightUnit || unit)) return true;
    setConsignorPrice({ freightConsignorPer: price, freightUnit: unit });
    showAlert(`原价已变更为${priceText}，请重新核对`, { isClickBg: false });
    return false;
  }
  /**
   * Returns whether the form has the latest prices. If a colleague has changed a price that the user has not, fills it
   * in and asks the user to check it.
   */
  async function checkLatestPrices() {
    const platformSource = await loadForwardedSource();
    if (!platformSource) return false;
    const platformPrices = pricesOf(platformSource);
    // Example: the form opened with 300 and 310, the user typed 320 for the first, and the
    // platform now has 300 and 280. The result is 320 and 280: the user's edit stays, and the
    // untouched price follows the platform.
    const mergedPrices = mergePrices(platformPrices, driverPrices);
    // If a colleague has switched back to the consignor's price, the record has no driver prices. Keep the ones in the
    // form.
    const updatedPrices = {
      driverJmPer: mergedPrices.driverJmPer || driverJmPer,
      driverLsPer: mergedPrices.driverLsPer || driverLsPer,
    };
    if (isSame(driverPrices, updatedPrices)) return true;
    setDriverPrices(updatedPrices);
    // The platform's prices become the new baseline. If the user now types 310 again in place of
    // 280, that counts as an edit and survives the next check. Against the old baseline of 310 it
    // would look untouched and be replaced once more.
    setMergePrices(() => createChangeMerger(platformPrices));
    showAlert('运价已更新，请重新核对', { isClickBg: false });
    return false;
  }
  async function submit() {
    if (mode === 1 && (!driverJmPer || !driverLsPer)) return tip('请填写运价');
    // Non-empty text can still be zero or no number at all, such as a lone ".", for which `Number`
    // returns NaN. Both are rejected here.
    if (mode === 1 && (!Number(driverJmPer) || !Number(driverLsPer))) return tip('运价必须大于0');
    // Driver prices are compared only when existing ones are changed. Forwarding checks the
    // consignor's price even if the company sets its own.
    const checkPrices = mode === 1 && !forwardsSource ? checkLatestPrices : checkConsignorPrice;
    if (!(await checkPrices())) return;
    // The check has returned true, so it has not touched the state, and the values captured by
    // this call are still those in the form. The fields of the option not chosen are sent as empty
    // strings.
    const prices =
      mode === 1
        ? { ...driverPrices, driverOriginalPer: '' }
        : { driverJmPer: '', driverLsPer: '', driverOriginalPer: freightConsignorPer };
    const reply = await (forwardsSource
      ? api.supply.forwardSources({ ...prices, id })
      : api.supply.updateDriverPer({ ...prices, id }));
    if (!reply.success) {
      return forwardsSource
        ? showFailure(reply, () => pushPage('SupplySharingMyCarriage'), tip, '货源可能已经转发')
        : tip(reply.msg);
    }
    tip(forwardsSource ? '转发成功' : '修改成功');
    goBack();
    sendDeviceEvent('refrashMainSourceList');
  }

  return (
    <View style={styles.page}>
      <QVHeader title={title} />
      <View style={styles.body}>
        <View style={styles.card}>
          <OptionCards
            options={[
              { value: 0, label: '原价转发', desc: '原价运费 转发司机' },
              { value: 1, label: '自定义转发', desc: '自定运费 转发司机' },
            ]}
            value={mode}
            onChange={setMode}
          />
          {mode === 0 ? (
            <View style={styles.row}>
              <Text style={[styles.text, styles.fill]}>全部车</Text>
              <Text style={styles.price}>{Number(freightConsignorPer) ? freightConsignorPer : '电话议价'}</Text>
              {Number(freightConsignorPer) ? <Text style={styles.unit}>{`元/${freightUnit ?? ''}`}</Text> : null}
            </View>
          ) : (
            <>
              <PriceInput
                name="加盟车"
                unit={freightUnit}
                value={driverJmPer}
                onChange={(price) => setDriverPrices((previous) => ({ ...previous, driverJmPer: price }))}
              />
              <PriceInput
                name="临时车"
                unit={freightUnit}
                value={driverLsPer}
                onChange={(price) => setDriverPrices((previous) => ({ ...previous, driverLsPer: price }))}
              />
            </>
          )}
          <Button.Submit text="确定" onClick={submit} boxStyle={styles.button} btnTextStyle={styles.buttonText} />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  body: { flex: 1, padding: px2dp(24), backgroundColor: Colors.fill4 },
  card: { padding: px2dp(24), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  row: {
    height: px2dp(104),
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  fill: { flex: 1 },
  text: { fontSize: px2dp(30), color: Colors.text6 },
  price: { fontSize: px2dp(48), lineHeight: px2dp(64), fontWeight: 'bold', color: Colors.danger4 },
  unit: { marginLeft: px2dp(8), fontSize: px2dp(28), color: Colors.text4 },
  button: { width: '100%', height: px2dp(88), marginTop: px2dp(40), borderRadius: px2dp(44) },
  buttonText: { fontSize: px2dp(32) },
});
