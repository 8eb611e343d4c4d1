/*
 * Loads one used truck and shows it in one of two roles, chosen by the fromType route parameter.
 * The role decides which request is made, how the top amount is labelled, and whether the
 * valuation records or the company's action bar appear. Loaded passes the truck to its child
 * function, so the parts inside can use it without checking for missing data. The valuation dialog
 * is driven by a flag on the page and sits beside the scroll view, not inside it.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import { Loaded, Text, useHeaderInsetStyle, useServerData, WideButton } from '@/common';

import { PhotoHeader, RoundBackButton } from './parts/PhotoHeader';
import { TruckValuationModal } from './parts/TruckValuationModal';
import {
  canSubmitValuation,
  formatTime,
  getSortedValuations,
  isForSale,
  sellerType,
  type UsedTruck,
} from './usedTrucks';

/**
 * Drops photos that are missing or empty and keeps the order head, body, mileage. With ids 'a', ''
 * and 'c' the result is ['a', 'c']. The cast states what the filter has ensured, that the
 * remaining values are strings.
 */
const photoIdsOf = ({ headPicture, bodyPicture, mileagePicture }: UsedTruck) =>
  [headPicture, bodyPicture, mileagePicture].filter((photo) => !!photo) as string[];

/**
 * A seller's request needs just the truck id. A company's request passes the whole object, so the
 * enterprise id goes along with the truck id.
 */
const loadTruck = (request: { id: string; enterpriseId?: string }, isSeller: boolean) =>
  isSeller ? api.consignment.getConsignmentDetails(request.id) : api.consignment.getConsignmentEnt(request);

/** Shows a used truck with its photos and what companies would pay for it. */
export const DirverTruckSaleDetail = observer(function DirverTruckSaleDetail({
  route,
}: ScreenProps<'DirverTruckSaleDetail'>) {
  const { fromType, id } = route.params;
  // Reads the store while rendering, inside the observer, so a change to observable company data
  // can render the page again with the new id.
  const { enterpriseId } = useStore().userStore.enterpriseInfo;
  const { marginTop } = useHeaderInsetStyle();
  // The dialog is mounted only while this is true, so its own state starts afresh each time it
  // opens.
  const [isValuationModalOpen, setIsValuationModalOpen] = useState(false);
  // Any value other than sellerType is treated as a company, including a missing one.
  const isSeller = fromType === sellerType;
  // The loader receives its arguments in this order: the request object, then the role. Both roles
  // build the same object, although the seller's branch ignores the enterprise id.
  const result = useServerData(loadTruck, { id, enterpriseId }, isSeller);

  // The action bar needs a company viewer and a truck that is still for sale. If a valuation can
  // also be submitted, the bar holds two buttons and the call button is outlined to give way to
  // the valuation button. Otherwise the call button stands alone in its full style.
  return (
    <View style={styles.page}>
      <Loaded result={result}>
        {(truck) => (
          <>
            <ScrollView style={{ marginTop }}>
              <PhotoHeader fileIds={photoIdsOf(truck)} resizeMode="stretch" />
              <TruckSummary truck={truck} isSeller={isSeller} />
            </ScrollView>
            {!isSeller && isForSale(truck) ? (
              <View style={styles.bar}>
                <WideButton
                  text=" 联系卖家"
                  variant={canSubmitValuation(truck) ? 'outlined' : 'full'}
                  onClick={() => _.callPhone(truck.createUserMobile)}
                  style={styles.button}
                />
                {canSubmitValuation(truck) ? (
                  <WideButton text="进行估价" onClick={() => setIsValuationModalOpen(true)} style={styles.button} />
                ) : null}
              </View>
            ) : null}
            {isValuationModalOpen ? (
              <TruckValuationModal details={truck} onCloseModal={() => setIsValuationModalOpen(false)} />
            ) : null}
          </>
        )}
      </Loaded>
      <RoundBackButton />
    </View>
  );
});

/**
 * Both roles read their amounts from the same truck.list. A seller sees the top entry as the
 * highest valuation plus the records below, while a company sees the top entry labelled as its own
 * valuation and no records.
 */
function TruckSummary({ truck, isSeller }: { truck: UsedTruck; isSeller: boolean }) {
  // The first entry is used as the highest amount below, so this depends on the helper putting the
  // largest valuation first.
  const valuations = getSortedValuations(truck.list);
  // With no valuations this is undefined and the page shows '暂无'. The later check compares with
  // undefined rather than testing truthiness, so an amount of 0 would still be shown as '0万'.
  const highestAmount = valuations.at(0)?.money;
  // Pairs of label and value. The label doubles as the React key, so labels must stay unique. A
  // mileage of 8.5 becomes '8.5万公里', and a missing one becomes '--万公里'.
  const detailRows = [
    ['上牌时间', formatTime(truck.licensingTime, 'YYYY-MM')],
    ['行驶里程', `${truck.mileage ?? '--'}万公里`],
  ];
  // Record amounts are compared with the top amount as numbers, so '12.0' and 12 count as equal,
  // and valuations tied for the top are all highlighted. In the name, missing parts become empty
  // strings and trim removes the spaces left at either end.
  return (
    <>
      <View style={styles.block}>
        <Text numberOfLines={2} style={styles.name}>
          {`${truck.brandName ?? ''} ${truck.seriesName ?? ''}  ${truck.yearName ?? ''}`.trim()}
        </Text>
        <Text style={styles.time}>{`发布时间: ${formatTime(truck.createTime)}`}</Text>
        <Text style={styles.amountLine}>
          {isSeller ? '最高估价' : '我的估价'} :{' '}
          {highestAmount === undefined ? '暂无' : <Text style={styles.price}>{`${highestAmount}万`}</Text>}
        </Text>
        <View style={styles.detailBox}>
          {detailRows.map(([label, value]) => (
            <View key={label} style={styles.detail}>
              <Text style={styles.value}>{value}</Text>
              <Text style={styles.smallText}>{label}</Text>
            </View>
          ))}
        </View>
      </View>
      {isSeller && valuations.length ? (
        <View style={styles.block}>
          <Text style={styles.heading}>估价记录</Text>
          {valuations.map(({ entName, money }, index) => (
            <View key={index} style={styles.valuation}>
              <Text numberOfLines={1} style={styles.company}>
                {entName}
              </Text>
              <Text style={styles.smallText}>
                估价:
                <Text
                  style={Number(money) === Number(highestAmount) ? styles.highestPrice : styles.lowerPrice}
                >{`${money ?? '--'}万`}</Text>
              </Text>
            </View>
          ))}
        </View>
      ) : null}
    </>
  );
}

/**
 * The bar's buttons use flex 1, so two share the width equally and a single one fills it. The
 * detail cells divide their row in the same way.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  block: { marginBottom: px2dp(20), padding: px2dp(32), backgroundColor: Colors.fill1 },
  name: { fontSize: px2dp(36), lineHeight: px2dp(50), fontWeight: 'bold', color: Colors.text6 },
  time: { marginTop: px2dp(8), fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text3, textAlign: 'right' },
  amountLine: { marginTop: px2dp(8), fontSize: px2dp(28), lineHeight: px2dp(56), color: Colors.text4 },
  price: { fontSize: px2dp(44), fontWeight: 'bold', color: Colors.danger4 },
  detailBox: { flexDirection: 'row', marginTop: px2dp(24), borderRadius: px2dp(12), backgroundColor: Colors.fill3 },
  detail: { flex: 1, alignItems: 'center', gap: px2dp(8), paddingVertical: px2dp(24) },
  value: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
  smallText: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
  heading: {
    marginBottom: px2dp(12),
    fontSize: px2dp(32),
    lineHeight: px2dp(44),
    fontWeight: 'bold',
    color: Colors.text6,
  },
  valuation: { flexDirection: 'row', alignItems: 'center', gap: px2dp(24), paddingVertical: px2dp(16) },
  company: { flex: 1, fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
  highestPrice: { color: Colors.danger4 },
  lowerPrice: { color: Colors.text5 },
  bar: {
    flexDirection: 'row',
    gap: px2dp(24),
    paddingVertical: px2dp(24),
    paddingHorizontal: px2dp(32),
    backgroundColor: Colors.fill1,
  },
  button: { flex: 1, width: 'auto' },
});
