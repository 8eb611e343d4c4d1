/*
 * Loads the companies related to one vehicle and shows a card for each, with its contract status.
 * Whether a relation has a `contractNo` decides everything on the card: the status text, the look
 * of the button, and whether a tap opens the contract or the page for signing one. The header
 * button opens that same signing page without a company.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, type ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Button, HeaderButton, LoadFailed, Loading, QVEmpty, QVHeader, Text, useServerData } from '@/common';
import { Picture } from '@/images';

import type { CompanyRelation } from './apiTypes';

function CarEnterpriseItem({ item, onClick }: { item: CompanyRelation; onClick: () => unknown }) {
  // A missing or empty contract number both count as unsigned.
  const isSigned = Boolean(item.contractNo);
  return (
    <View style={styles.card}>
      <View style={styles.name}>
        <Picture name="iconCompanyGray" size={px2dp(36)} />
        <Text style={styles.nameText}>{item.entName}</Text>
      </View>
      <View style={styles.footer}>
        <View style={styles.details}>
          <Text style={[styles.detail, !isSigned && styles.unsignedText]}>{isSigned ? '已签订' : '待签订'}</Text>
          <Text style={styles.detail}>{item.updateTime}</Text>
        </View>
        <Button.Submit
          text={isSigned ? '查看合同' : '签订合同'}
          onClick={onClick}
          boxStyle={[styles.button, isSigned && styles.paleButton]}
          btnTextStyle={isSigned && styles.paleButtonText}
        />
      </View>
    </View>
  );
}

/** Lists the companies that an owner's vehicle operates for, and the contract with each of them. */
export function CarEnterpriseList({ route }: ScreenProps<'CarEnterpriseList'>) {
  const { item: vehicle } = route.params;
  // Relations are requested by the vehicle's id; its plate number serves only as the page title.
  const result = useServerData(api.supply.getCarOperationRelas, { carId: vehicle.id });

  // An empty `enterpriseId` means that no company has been chosen yet, as with the header button.
  // Cards pass the id of their own company.
  const openTruckCert = (enterpriseId: string) =>
    goTo('TruckCert', { routerFrom: 'CarOwnerTruckList', data: vehicle, enterpriseId, type: 'view' });
  // For example, a relation with `contractNo` "C1" opens the contract "C1", while one without a
  // number opens `TruckCert` for its company. `contractStatus` is a constant here and is not read
  // from the relation.
  function viewOrSignContract({ contractNo, enterpriseId }: CompanyRelation) {
    if (!contractNo) return openTruckCert(enterpriseId);
    goTo('ContractDetail', { routerFrom: 'ownerCarDetail', contractId: contractNo, contractStatus: 4 });
  }

  // The header stays usable while the list loads. Below it, rows take precedence over a failure:
  // if there is data, it is shown even when `failed` is set. Without rows, a failure offers a
  // retry, and only a successful empty reply shows the empty picture.
  return (
    <View style={styles.page}>
      <QVHeader
        title={vehicle.carNo}
        renderRight={() => <HeaderButton text="+ 入驻物流公司" onClick={() => openTruckCert('')} />}
      />
      {result.loading ? (
        <Loading />
      ) : (
        <ScrollView>
          {result.data?.map((relation) => (
            <CarEnterpriseItem
              key={relation.enterpriseId}
              item={relation}
              onClick={() => viewOrSignContract(relation)}
            />
          ))}
          {result.data?.length ? null : result.failed ? (
            <LoadFailed reason={result.failureReason} onRetry={result.reload} />
          ) : (
            <QVEmpty emptyImg="empty03" desc="暂无相关记录~" boxStyle={styles.empty} />
          )}
        </ScrollView>
      )}
    </View>
  );
}

/**
 * Cards have no bottom margin because margins do not collapse in React Native: the gap between two
 * cards would otherwise be 48 units instead of 24. The pale styles come after the basic button
 * style in the array, so they win for signed contracts.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  empty: { marginTop: 120 },
  card: { margin: px2dp(24), marginBottom: 0, padding: px2dp(28), borderRadius: px2dp(16), backgroundColor: '#fff' },
  name: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12) },
  nameText: { flex: 1, fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold' },
  footer: { flexDirection: 'row', alignItems: 'center', marginTop: px2dp(20) },
  details: { flex: 1, gap: px2dp(4) },
  detail: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
  unsignedText: { color: Colors.primary4 },
  button: { width: px2dp(180), height: px2dp(64), borderRadius: px2dp(32) },
  paleButton: { borderWidth: 1, borderColor: Colors.primary4, backgroundColor: Colors.fill1 },
  paleButtonText: { color: Colors.primary4 },
});
