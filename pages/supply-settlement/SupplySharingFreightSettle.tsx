/*
 * Lets a publisher select waybills and takes that selection to the confirmation page. The
 * selection itself is kept by `WaybillSelectionPage`, which hands it to `renderFooter`, where the
 * button passes it to `openConfirmPage`. That function reduces it to ids, asks the server for the
 * total, and opens the next page only after a successful reply.
 */
import { StyleSheet } from 'react-native';

import { goTo, type ScreenProps, tip } from '@/app/navigation';
import { px2dp } from '@/app/theme';
import { Button } from '@/common';

import { loadFreightTotal } from './loadFreightTotal';
import { FreightCard } from './parts/FreightCard';
import { freightListProps } from './parts/WaybillCostPage';
import { WaybillSelectionPage } from './parts/WaybillSelectionPage';
import { useCompanyRole, type WaybillCost } from './settlements';

async function openConfirmPage(selectedWaybills: WaybillCost[]) {
  if (!selectedWaybills.length) return tip('请选择要结算的运单');
  const waybillIds = selectedWaybills.map(({ waybillId }) => waybillId);
  // The server works out the total, so the cards are not added up here. The confirmation page
  // receives this amount and loads it again before it settles anything.
  const reply = await loadFreightTotal(waybillIds);
  if (!reply.success) return tip(reply.msg);
  goTo('SupplySharingSettleConfirm', { waybillIds, freightTotal: reply.data.freightTotal });
}

/** The page where a publisher selects the waybills whose freight they want to pay now. */
export const SupplySharingFreightSettle = ({ route }: ScreenProps<'SupplySharingFreightSettle'>) => (
  <WaybillSelectionPage
    {...freightListProps}
    companyRole={useCompanyRole(route.params.routerFrom)}
    renderCard={(waybill) => <FreightCard waybill={waybill} companyRole="Publish" />}
    renderFooter={(selectedWaybills) => (
      <Button.Submit
        text="结算确认"
        onClick={() => openConfirmPage(selectedWaybills)}
        boxStyle={styles.button}
        btnTextStyle={styles.buttonText}
      />
    )}
  />
);

const styles = StyleSheet.create({
  button: { width: px2dp(280), height: px2dp(88), borderRadius: px2dp(44) },
  buttonText: { fontSize: px2dp(32) },
});
