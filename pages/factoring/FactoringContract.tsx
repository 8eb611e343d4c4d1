/*
 * Queries the contracts of three insurance types that the company still has to sign and shows each
 * as a card. A card names both parties, marks each one's signing state with an icon and leads to
 * the signing page. The company's id is needed for the query and for signing, so without it the
 * page shows EnterpriseGate instead of the list.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { goTo } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { FinanceRecordList } from '@/business/loan/FinanceRecordList';
import { Button, EnterpriseGate, Text } from '@/common';
import { Picture } from '@/images';

import type { Contract } from './apiTypes';

/**
 * Turns a signing state into an icon: a clock for a party that has yet to sign, and a green tick
 * for SIGNING or COMPLETED. A missing or different state gives no icon, so the party's name stands
 * alone.
 */
function SignatureIcon({ state }: { state?: string }) {
  if (state === 'BE_SIGN') return <Picture name="iconClockGrayDeep" size={px2dp(28)} accessibilityLabel="待签署" />;
  // SIGNING counts as signed for the party concerned, just as COMPLETED does. This line must come
  // after the BE_SIGN check, because it would otherwise return null for that state and the clock
  // would never appear.
  if (state !== 'SIGNING' && state !== 'COMPLETED') return null;
  return <Picture name="iconSuccessGreen" size={px2dp(28)} accessibilityLabel="已签署" />;
}

/** Lists the factoring contracts that are waiting for the company's signature. */
export const FactoringContract = observer(function FactoringContract() {
  const { enterpriseId } = useStore().userStore.enterpriseInfo;
  // This early return is allowed because the component calls its hook above it. A hook added
  // further down would break React's rule that hooks run in the same order on each render.
  if (!enterpriseId) return <EnterpriseGate />;

  const renderParty = (label: string, name?: string, state?: string) => (
    <View style={styles.row}>
      <Text numberOfLines={1} style={styles.text}>{`${label}：${name ?? ''}`}</Text>
      <SignatureIcon state={state} />
    </View>
  );
  // The order of the signers matters: the first is shown as party 甲方 with contractSignState, the
  // second as 乙方 with meSignState. An absent signer list becomes an empty one, so both names are
  // blank and the card still renders. The signing page receives the first signer's type as
  // signType.
  return (
    <View style={styles.page}>
      <FinanceRecordList
        {...lists.factoring.pageBeSignContract}
        params={{
          enterpriseId,
          meSignState: 'BE_SIGN',
          contractTypeCode: 'BXBL_APPEND,BXBL_APPEND_REPLACE,BXBL_APPEND_STOP',
        }}
        emptyText="暂无申请相关信息"
        emptyImg="empty03"
      >
        {({ contractNo, signerDTOS: [firstSigner, secondSigner] = [], ...contract }: Contract) => (
          <View style={styles.card}>
            <View style={styles.header}>
              <Picture name="factoringContractAgreeIcon" size={px2dp(72)} />
              <Text style={styles.name}>{contract.contractName}</Text>
            </View>
            {renderParty('甲方', firstSigner?.signerName, contract.contractSignState)}
            {renderParty('乙方', secondSigner?.signerName, contract.meSignState)}
            <Text style={styles.text}>{`合同生成日期：${contract.createTime || '-'}`}</Text>
            <Button.Submit
              text="去签署"
              onClick={() =>
                goTo('FactoringContractSign', {
                  signRequisiteData: { enterpriseId, contractNo, signType: firstSigner?.signerType },
                })
              }
              boxStyle={styles.button}
            />
          </View>
        )}
      </FinanceRecordList>
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  card: { gap: px2dp(16), padding: px2dp(28), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  header: { flexDirection: 'row', alignItems: 'center', gap: px2dp(16) },
  name: { flex: 1, fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold' },
  row: { flexDirection: 'row', alignItems: 'center', gap: px2dp(10) },
  text: { flexShrink: 1, fontSize: px2dp(28), color: Colors.text4 },
  button: { alignSelf: 'flex-end', width: px2dp(180), height: px2dp(68), borderRadius: px2dp(34) },
});
