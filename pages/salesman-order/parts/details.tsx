/*
 * Supplies the read-only cards and the footer from which detail pages for orders and cargo sources
 * can be built. Each component gets plain fields as props and keeps no state. Missing values
 * become "--", an empty text or a hidden row, so partly filled records still render. `PointsCard`
 * hands each of its points to `PointInfo`, which decides the lines shown for it.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { regionOf, type StoredOrderAddress, type TransportOrder } from '@/business/freight';
import { bizComponents, fileUrlOf, QVImage, SectionCard, Text } from '@/common';
import { Picture } from '@/images';

type GoodsFields = { goodsTypeName?: string; consignorType?: number | string; packagingTypeName?: string };

/**
 * Each present part adds its own separator. `Number` lets the consignor type be a number or a
 * string, and drops it when it is missing, empty or 0. For example, 水泥, "2" and 袋装 give "水泥 | 信息部
 * | 袋装".
 */
export const formatGoods = ({ goodsTypeName, consignorType, packagingTypeName }: GoodsFields) =>
  (goodsTypeName ? `${goodsTypeName} | ` : '') +
  (Number(consignorType) ? `${Number(consignorType) === 1 ? '直接货主' : '信息部'} | ` : '') +
  (packagingTypeName ?? '');

type CargoOwnerCardProps = { name?: string; avatarId?: string; type?: string };

/**
 * The placeholder icon has the avatar's size, so the text beside it starts at the same position in
 * both cases.
 */
export const CargoOwnerCard = ({ name, avatarId, type }: CargoOwnerCardProps) => (
  <SectionCard title="货主信息">
    <View style={styles.owner}>
      {avatarId ? (
        <QVImage source={{ uri: fileUrlOf(avatarId, 202) }} style={styles.avatar} />
      ) : (
        <Picture name="iconUserGray" size={px2dp(96)} />
      )}
      <View style={styles.ownerText}>
        <Text style={styles.name}>{name || '--'}</Text>
        {type ? (
          <View style={styles.row}>
            <Picture name="iconCompanyGray" size={px2dp(28)} />
            <Text style={styles.smallText}>{type}</Text>
          </View>
        ) : null}
      </View>
    </View>
  </SectionCard>
);

type VehicleFields = Pick<TransportOrder, 'vehicleType' | 'vehicleLength'>;

/**
 * Vehicle types come before lengths, so 平板 and 13米 give "平板 | 13米". The "--" appears only when the
 * joined text is empty.
 */
export const VehicleRequirementsCard = ({ vehicleType, vehicleLength }: VehicleFields) => (
  <SectionCard title="用车需求">
    <Text style={styles.text}>
      {[...(vehicleType ?? []), ...(vehicleLength ?? [])].map(({ name }) => name).join(' | ') || '--'}
    </Text>
  </SectionCard>
);

const PointInfo = ({ point }: { point: StoredOrderAddress }) => {
  // The time line needs both ends of the period; with only one of them it is left out.
  const { loadingStartTime: startTime, loadingEndTime: endTime } = point;
  // `??` falls back only on null or undefined, so an empty `linkMan` hides the contact's name even
  // if `name` is filled.
  const name = point.linkMan ?? point.name;
  const mobile = point.linkMobile ?? point.mobile;
  return (
    <View style={styles.point}>
      <Text numberOfLines={2} style={styles.text}>
        {regionOf(point) + (point.addressDetails ?? '')}
      </Text>
      {name || mobile ? (
        <View style={styles.row}>
          {name ? <Picture name="personIcon" size={px2dp(28)} /> : null}
          {name ? <Text style={styles.smallText}>{name}</Text> : null}
          {mobile ? <Picture name="iconPhoneGray" size={px2dp(28)} /> : null}
          {mobile ? <Text style={styles.smallText}>{mobile}</Text> : null}
        </View>
      ) : null}
      {startTime && endTime ? (
        <Text
          style={styles.smallText}
        >{`${startTime} - ${endTime} ${Number(point.type) === 1 ? '可装货' : '可卸货'}`}</Text>
      ) : null}
    </View>
  );
};

/** Lists all loading and unloading points in order, from the first to the last. */
export const PointsCard = ({ points }: { points: StoredOrderAddress[] }) => (
  <SectionCard title="装卸信息">
    {points.map((point, index) => (
      <bizComponents.WaybillLine
        key={index}
        tips={['起', '终']}
        type={Number(point.type) === 1 ? 1 : 2}
        lineIsShow={index < points.length - 1}
        lineHeight={96}
        sources={point}
        renderInfoItem={(item) => <PointInfo point={item} />}
      />
    ))}
  </SectionCard>
);

/**
 * The labels stay visible when a value is missing.
 */
export const LastEditFooter = ({ updateName, updateTime }: { updateName?: string; updateTime?: string }) => (
  <View style={styles.footer}>
    <Text style={styles.smallText}>{`操作人：${updateName ?? ''}`}</Text>
    <Text style={styles.smallText}>{`操作时间：${updateTime ?? ''}`}</Text>
  </View>
);

/**
 * `as const` keeps the literal types that the style properties require; a plain object would widen
 * them to `string`.
 */
const rowStyle = { flexDirection: 'row', alignItems: 'center' } as const;
const styles = StyleSheet.create({
  owner: { ...rowStyle, gap: px2dp(20) },
  avatar: { width: px2dp(96), height: px2dp(96), borderRadius: px2dp(12) },
  ownerText: { flex: 1, gap: px2dp(8) },
  name: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
  row: { ...rowStyle, gap: px2dp(10) },
  text: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
  smallText: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
  point: { gap: px2dp(6) },
  footer: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', paddingHorizontal: px2dp(24) },
});
