/*
 * Holds the contract being edited in one record and distributes it to the sections, which send
 * back partial changes. Results from other pages arrive as events and are merged into the same
 * record, as are choices from the sheets. Submitting validates the input, fetches the stored
 * contract if there is one, applies the user's changes to it and uploads the result. The page
 * closes after a successful save; otherwise the input stays.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { api } from '@/app/api';
import {
  goBack,
  goTo,
  pushPage,
  sendDeviceEvent,
  tip,
  useBusResult,
  useDeviceEvent,
  useDeviceResult,
} from '@/app/navigation';
import { createSuccessReply, type FullReply } from '@/app/request';
import { Colors } from '@/app/theme';
import type { TransportContract } from '@/business/contracts/apiTypes';
import { LossSettingModal } from '@/business/freight';
import { GoodsTypePicker } from '@/business/goods';
import {
  bizComponents,
  BottomSubmitBar,
  GradientFoldTitle,
  Notice,
  showFailure,
  useFormRecord,
  useUnits,
} from '@/common';
import { AddressModeSwitch } from '@/common/forms/AddressModeSwitch';

import type { RouteEndpoint } from '../contract';
import {
  contractFieldGroups,
  validateContract,
  withCustomer,
  withDefaultUnits,
  withoutPlaces,
  withPlace,
  withSelectedRegion,
  withStreet,
  withUpdatedCustomer,
} from '../contractForm';

import { ContractAddressRow } from './ContractAddressRow';
import { ContractBaseInfo } from './ContractBaseInfo';
import { ContractFreightInfo } from './ContractFreightInfo';
import { ContractGoodsInfo } from './ContractGoodsInfo';
import { PartyRows } from './PartyRows';
import { RemarkModal } from './RemarkModal';

/**
 * One state variable names the open sheet, so two sheets can't be open at once. The route
 * endpoints stand for the region picker of that end.
 */
type SheetName = 'goods' | 'losses' | 'remark' | RouteEndpoint;
/**
 * The `sourceAddOrEdit` handler below maps the type back, so both must agree on 1 for `From`.
 */
const toAddressType = (routeEndpoint: RouteEndpoint) => (routeEndpoint === 'From' ? 1 : 2);

type ContractFormProps = {
  /**
   * Taken as the starting value of the record.
   */
  initialContract: TransportContract;
  /** Requests a stored contract again, so that saving doesn't undo what others have changed since then. */
  loadCurrentContract?: () => Promise<FullReply<TransportContract>>;
  isNew: boolean;
};

/** The form for all terms of a contract. */
export function ContractForm({ initialContract, loadCurrentContract, isNew }: ContractFormProps) {
  // While `units` is empty, the goods section is replaced by a retry notice, or by nothing as long
  // as `retry` is unset.
  const { units, retry } = useUnits();
  const [record, setRecord, , rebase] = useFormRecord(() => initialContract);
  const [usesMap, setUsesMap] = useState(false);
  const [sheet, setSheet] = useState<SheetName>();
  const defaultUnit = units.length ? String(units[0].code) : '';
  // The sections and the validation use this copy with default units. The record itself stays
  // without them, so a default isn't stored as if the user had entered it.
  const contract = withDefaultUnits(record, defaultUnit);
  // Merges into the previous record instead of `contract`, so several changes before the next
  // render don't overwrite each other.
  const change = (fields: TransportContract) => setRecord((previous) => ({ ...previous, ...fields }));
  const closeSheet = () => setSheet(undefined);

  useDeviceResult('custName', (customer) => setRecord((previous) => withCustomer(previous, customer)));
  useDeviceEvent('setOrderAndContractFollowerVOList', (customer) =>
    setRecord((previous) => withUpdatedCustomer(previous, customer)),
  );
  useDeviceResult('sourceAddOrEdit', ({ item, type }) =>
    setRecord((previous) => withPlace(previous, type === 1 ? 'From' : 'To', item)),
  );
  // Appends the new picture ids to the existing ones: `a` plus photos `b` and `c` gives `a,b,c`.
  // The filter drops a missing first value, which would otherwise cause a leading comma.
  useBusResult('WaterCameraFile', (photos) =>
    setRecord((previous) => ({
      ...previous,
      originFileId: [previous.originFileId, ...photos.map(({ pictureId }) => pictureId)].filter(Boolean).join(','),
    })),
  );

  async function submit() {
    const errorMessage = validateContract(contract);
    if (errorMessage) return tip(errorMessage);
    // A new contract has no stored version to fetch, so its own record is wrapped as a successful
    // reply and takes the same path.
    const currentReply = loadCurrentContract ? await loadCurrentContract() : createSuccessReply(record);
    // Without the current version nothing is uploaded, since a save could then undo the changes of
    // others.
    if (!currentReply.success) return tip(currentReply.msg);
    // Puts the user's changes onto the current data: a price typed as 131.5 replaces a stored 140,
    // while an untouched weight of 600 becomes the stored 800. Default units are applied again
    // because the record passed to `rebase` lacks them.
    const mergedContract = withDefaultUnits(rebase(currentReply.data, contractFieldGroups), defaultUnit);
    // The upload expects the signers under `signer`, while the form keeps them in `signerList`.
    const reply = await api.contract.uploadContract({ ...mergedContract, signer: mergedContract.signerList });
    if (!reply.success) {
      const openContracts = () => pushPage('TransportContractList', {});
      // A failed addition may still have reached the platform, so the user is told that the
      // contract may exist and can open the list. Repeating an edit can't create a duplicate, so
      // its message is enough.
      return isNew ? showFailure(reply, openContracts, tip, '合同可能已经添加') : tip(reply.msg);
    }
    tip(isNew ? '添加成功' : '编辑成功');
    // Tells listening pages that the contract list has changed before this page closes.
    sendDeviceEvent('rfContractList');
    goBack();
  }
  function openCustomerAddresses(routeEndpoint: RouteEndpoint) {
    const { custId: ownerId, custType: ownerType, custName } = contract;
    // Does nothing until a customer is selected, because the address page needs the `ownerId`.
    if (ownerId) goTo('ChargeAddress', { index: 0, type: toAddressType(routeEndpoint), ownerId, ownerType, custName });
  }
  const renderAddressRow = (routeEndpoint: RouteEndpoint) => (
    <ContractAddressRow
      routeEndpoint={routeEndpoint}
      detail={contract}
      curVersionCode={usesMap}
      changeAddressVisible={() =>
        usesMap
          ? goTo('SupplySharingSelectAddressMap', { type: toAddressType(routeEndpoint), index: 0 })
          : setSheet(routeEndpoint)
      }
      toSelectAddress={() => openCustomerAddresses(routeEndpoint)}
      onStreetChange={(street) => setRecord((previous) => withStreet(previous, routeEndpoint, street))}
    />
  );
  // Narrows `sheet` to a route endpoint. The region picker uses it both to decide whether it is
  // visible and to know which end to update.
  const selectedRouteEndpoint = sheet === 'From' || sheet === 'To' ? sheet : undefined;

  return (
    <>
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.form}>
        <GradientFoldTitle title="基础信息" />
        <ContractBaseInfo detail={contract} onChangeDetail={change} />
        <AddressModeSwitch
          curVersionCode={usesMap}
          changeVersion={() => {
            // The address row reads the street from a different field in each mode, so a switch in
            // either direction also passes the record through `withoutPlaces`.
            setUsesMap(!usesMap);
            setRecord(withoutPlaces);
          }}
        />
        {renderAddressRow('From')}
        {renderAddressRow('To')}
        <GradientFoldTitle title="货物信息" />
        {units.length ? (
          <ContractGoodsInfo
            detail={contract}
            onChangeDetail={change}
            onGoodsPress={() => setSheet('goods')}
            onRemarkPress={() => setSheet('remark')}
          />
        ) : retry ? (
          <Notice text="货物单位加载失败，点击重试" onPress={retry} />
        ) : null}
        <GradientFoldTitle title="运费信息" />
        <ContractFreightInfo detail={contract} onChangeDetail={change} onLossesPress={() => setSheet('losses')} />
        <GradientFoldTitle title="签署方" />
        <PartyRows parties={contract.signerList ?? []} onChange={(signerList) => change({ signerList })} />
      </ScrollView>
      <BottomSubmitBar title="提交" onSubmit={submit} />

      <LossSettingModal
        visible={sheet === 'losses'}
        changeVisible={closeSheet}
        detail={contract}
        getData={(terms) => {
          change(terms);
          closeSheet();
        }}
      />
      <GoodsTypePicker
        visible={sheet === 'goods'}
        changeVisible={closeSheet}
        getData={({ goodsType }) => {
          change({ goodsName: goodsType.name, goodsTypeId: goodsType.id });
          closeSheet();
        }}
      />
      <bizComponents.Address
        yn
        visible={selectedRouteEndpoint !== undefined}
        changeVisible={closeSheet}
        getAdressData={({ list }) =>
          selectedRouteEndpoint && setRecord((previous) => withSelectedRegion(previous, selectedRouteEndpoint, list))
        }
      />
      <RemarkModal
        visible={sheet === 'remark'}
        changeRemarkVisible={closeSheet}
        remark={contract.remark}
        changeRemark={(remark) => change({ remark })}
      />
    </>
  );
}

const styles = StyleSheet.create({ form: { flex: 1, backgroundColor: Colors.fill4 } });
