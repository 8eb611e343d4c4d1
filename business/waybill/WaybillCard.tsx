import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { codeOf } from '@/app/utils';
import { CardActions, type CardActionsProps, hasAmount, QVTag, Text, Touchable } from '@/common';
import { OilFreightRadio } from '@/common/tags/OilFreightRadio';
import { Picture, type PictureName } from '@/images';

import { type WaybillBadge, waybillStates } from './codes';
import { formatSchedule, routeEndpointNamesOf, type Waybill } from './waybill';

type WaybillCardProps = CardActionsProps & {
  waybill: Waybill;
  /** The type of the waybill, shown before its creation time. */
  typeBadge?: WaybillBadge;
  /**
   * The company of the waybill, shown on a separate line above everything else, and the user who published its
   * cargo source, shown at the end of that line.
   */
  company?: string;
  publisher?: string;
  /** The text of a tag on a separate line, such as where the waybill comes from. */
  tagText?: string;
  /** Shown after the plate number: whose vehicle or waybill it is, or who drives. */
  afterPlate?: ReactNode;
  /** The driver's phone number, shown at the end of the line with the route. */
  driverMobile?: string;
  /** Replaces the default name of the waybill's state. */
  stateName?: string;
  /** Whether the total freight is known. By default, an amount of 0 means that the total is unknown. */
  isTotalKnown?: boolean;
  /** Freight per unit: drivers see what they receive, all other users what the cargo owner pays. */
  price?: string;
  /** Whether the freight includes tax. If omitted, the card says nothing about tax. */
  isTaxed?: boolean;
  serviceFee?: string;
  /** Whether to hide the total freight, the service fee and the deposit. */
  hidesPaymentDetails?: boolean;
  /** Further lines above the buttons. */
  extraLines?: ReactNode;
  /** Whether to hide the schedule, the goods and all amounts of money. */
  isBrief?: boolean;
  /** Called when the user taps the card itself, not one of its buttons. */
  onClick?: () => unknown;
  style?: StyleProp<ViewStyle>;
};

type IconRowProps = { icon: PictureName; children: ReactNode; rightText?: string };

const IconRow = ({ icon, children, rightText }: IconRowProps) => (
  <View style={styles.iconRow}>
    <Picture name={icon} size={px2dp(28)} />
    <Text numberOfLines={1} style={styles.iconRowText}>
      {children}
    </Text>
    {rightText ? <Text style={styles.price}>{rightText}</Text> : null}
  </View>
);

function ScheduleAndFreight({ waybill, price, isTaxed, serviceFee, hidesPaymentDetails, ...props }: WaybillCardProps) {
  const { standardOilConsumption, totalFeightFee, oilCardAmount, oilCardAmountType, deposit, depositStatus } = waybill;
  const { isTotalKnown = hasAmount(totalFeightFee) } = props;
  const schedule = formatSchedule(waybill);
  return (
    <>
      {schedule ? <IconRow icon="iconClockGrayDeep">{schedule}</IconRow> : null}
      {standardOilConsumption ? (
        <IconRow icon="iconOilGray">{`标准油耗：${standardOilConsumption} L/百公里`}</IconRow>
      ) : null}
      <IconRow icon="iconWaybillNormalGray" rightText={waybill.pricingType === 2 ? '电话议价' : price}>
        {[waybill.goodsName, waybill.packageName].filter(Boolean).join(' | ') || '--'}
      </IconRow>
      {hidesPaymentDetails ? null : (
        <View style={styles.money}>
          <Text style={styles.amount}>
            总运费：
            {isTotalKnown ? <Text style={styles.total}>{`¥${totalFeightFee}`}</Text> : '--'}
          </Text>
          {isTaxed === undefined ? null : (
            <QVTag name={isTaxed ? '含税' : '不含税'} type={isTaxed ? 'blue' : 'default'} />
          )}
          {hasAmount(oilCardAmount) ? <OilFreightRadio type={codeOf(oilCardAmountType)} value={oilCardAmount} /> : null}
        </View>
      )}
      {!hidesPaymentDetails && (serviceFee || hasAmount(deposit)) ? (
        <View style={styles.money}>
          {serviceFee ? <Text style={styles.amount}>{`服务费：${serviceFee}`}</Text> : null}
          {hasAmount(deposit) ? (
            <Text style={styles.amount}>
              {`订金:¥${deposit}`}
              {depositStatus?.name ? <Text style={styles.deposit}>{`(${depositStatus.name})`}</Text> : null}
            </Text>
          ) : null}
        </View>
      ) : null}
    </>
  );
}

/** Whether a place name needs more than half of the row that shows the route. Only such long names are cut off. */
const isLong = (place: string) => place.length > 9;

/** A waybill in any list, with its route, schedule, goods, freight and buttons. */
export function WaybillCard(props: WaybillCardProps) {
  const { waybill, typeBadge, company, publisher, tagText, afterPlate, driverMobile, isBrief, onClick, style } = props;
  const state = waybillStates[codeOf(waybill.status) ?? -1];
  const [start, end] = routeEndpointNamesOf(waybill);
  return (
    <Touchable onPress={onClick} disabled={!onClick} style={[styles.card, style]}>
      {company === undefined ? null : (
        <View style={styles.companyRow}>
          <Text numberOfLines={1} style={styles.company}>
            {company || '--'}
          </Text>
          {publisher ? <Text style={styles.publisher}>{publisher}</Text> : null}
        </View>
      )}
      <LinearGradient colors={['#ECF3FB', '#F7F9FB']} style={styles.header}>
        {typeBadge ? (
          <LinearGradient colors={typeBadge.colors} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.badge}>
            <Text style={styles.badgeText}>{typeBadge.name}</Text>
          </LinearGradient>
        ) : null}
        <Text numberOfLines={1} style={styles.createTime}>{`创建时间：${waybill.createTime || '--'}`}</Text>
        {state ? <QVTag name={props.stateName ?? state.name} type={state.tagType} size="small" /> : null}
      </LinearGradient>
      <View style={styles.body}>
        {tagText ? <QVTag name={tagText} type="orange" style={styles.tag} /> : null}
        <View style={styles.vehicle}>
          <Text style={styles.plate}>{waybill.carNo}</Text>
          {typeof afterPlate === 'string' ? (
            <Text numberOfLines={1} style={styles.afterPlate}>
              {afterPlate}
            </Text>
          ) : (
            afterPlate
          )}
        </View>
        <View style={styles.route}>
          <Text numberOfLines={1} style={[styles.place, !isLong(start) && styles.fullPlace]}>
            {start}
          </Text>
          <Picture name="iconLineRight" size={px2dp(32)} />
          <Text numberOfLines={1} style={[styles.place, isLong(start) && !isLong(end) && styles.fullPlace]}>
            {end}
          </Text>
          {driverMobile ? <Text style={styles.contact}>{driverMobile}</Text> : null}
        </View>
        {isBrief ? null : <ScheduleAndFreight {...props} />}
        {props.extraLines}
        <CardActions problem={props.problem} menu={props.menu} actions={props.actions} />
      </View>
    </Touchable>
  );
}

const smallText = { fontSize: px2dp(26), lineHeight: px2dp(36) };
const styles = StyleSheet.create({
  card: { borderRadius: px2dp(16), overflow: 'hidden', backgroundColor: Colors.fill1 },
  header: {
    minHeight: px2dp(72),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(12),
    paddingHorizontal: px2dp(24),
  },
  companyRow: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(16),
    paddingHorizontal: px2dp(24),
    paddingTop: px2dp(16),
    backgroundColor: '#ECF3FB',
  },
  company: { flex: 1, fontSize: px2dp(28), lineHeight: px2dp(40), fontWeight: 'bold', color: Colors.text6 },
  publisher: { fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text4 },
  badge: { paddingHorizontal: px2dp(10), borderRadius: px2dp(6) },
  badgeText: { fontSize: px2dp(22), lineHeight: px2dp(36), color: Colors.text1 },
  createTime: { flex: 1, fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text4 },
  body: { padding: px2dp(24), gap: px2dp(14) },
  tag: { alignSelf: 'flex-start' },
  vehicle: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12) },
  plate: { flexShrink: 0, fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  afterPlate: { ...smallText, flexShrink: 1, color: Colors.text3 },
  route: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12) },
  place: { flexShrink: 1, fontSize: px2dp(28), lineHeight: px2dp(40), fontWeight: 'bold', color: Colors.text6 },
  fullPlace: { flexShrink: 0 },
  contact: { ...smallText, marginLeft: 'auto', color: Colors.text4 },
  iconRow: { flexDirection: 'row', alignItems: 'center', gap: px2dp(10) },
  iconRowText: { ...smallText, flex: 1, color: Colors.text4 },
  price: { ...smallText, fontWeight: 'bold', color: Colors.warning4 },
  money: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: px2dp(16), rowGap: px2dp(8) },
  amount: { ...smallText, color: Colors.text4 },
  total: { fontSize: px2dp(32), fontWeight: 'bold', color: Colors.danger4 },
  deposit: { color: Colors.success4 },
});
