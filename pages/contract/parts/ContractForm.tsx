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
import { type FullReply, successReply } from '@/app/request';
import { Colors } from '@/app/theme';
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

import type { End, TransportContract } from '../contract';
import {
  contractGroups,
  missingIn,
  withContacts,
  withCustomer,
  withDetails,
  withoutPlaces,
  withPicked,
  withPlace,
  withUnits,
} from '../contractForm';

import { ContractAddressRow } from './ContractAddressRow';
import { ContractBaseInfo } from './ContractBaseInfo';
import { ContractFreightInfo } from './ContractFreightInfo';
import { ContractGoodsInfo } from './ContractGoodsInfo';
import { PartyRows } from './PartyRows';
import { RemarkModal } from './RemarkModal';

type Sheet = 'goods' | 'losses' | 'remark' | End;
const typeOf = (end: End) => (end === 'From' ? 1 : 2);

type ContractFormProps = {
  first: TransportContract;
  /** Requests a stored contract again, so that saving doesn't undo what others have changed since then. */
  reload?: () => Promise<FullReply<TransportContract>>;
  isNew: boolean;
};

/** The form for all terms of a contract. */
export function ContractForm({ first, reload, isNew }: ContractFormProps) {
  const { units, retry } = useUnits();
  const [kept, setContract, , rebase] = useFormRecord(() => first);
  const [isOnMap, setIsOnMap] = useState(false);
  const [sheet, setSheet] = useState<Sheet>();
  const unit = units.length ? String(units[0].code) : '';
  const contract = withUnits(kept, unit);
  const change = (fields: TransportContract) => setContract((previous) => ({ ...previous, ...fields }));
  const close = () => setSheet(undefined);

  useDeviceResult('custName', (customer) => setContract((previous) => withCustomer(previous, customer)));
  useDeviceEvent('setOrderAndContractFollowerVOList', (customer) =>
    setContract((previous) => withContacts(previous, customer)),
  );
  useDeviceResult('sourceAddOrEdit', ({ item, type }) =>
    setContract((previous) => withPlace(previous, type === 1 ? 'From' : 'To', item)),
  );
  useBusResult('WaterCameraFile', (photos) =>
    setContract((previous) => ({
      ...previous,
      originFileId: [previous.originFileId, ...photos.map(({ pictureId }) => pictureId)].filter(Boolean).join(','),
    })),
  );

  async function submit() {
    const missing = missingIn(contract);
    if (missing) return tip(missing);
    const present = reload ? await reload() : successReply(kept);
    if (!present.success) return tip(present.msg);
    const whole = withUnits(rebase(present.data, contractGroups), unit);
    const reply = await api.contract.uploadContract({ ...whole, signer: whole.signerList });
    if (!reply.success) {
      const seeContracts = () => pushPage('TransportContractList', {});
      return isNew ? showFailure(reply, seeContracts, tip, '合同可能已经添加') : tip(reply.msg);
    }
    tip(isNew ? '添加成功' : '编辑成功');
    sendDeviceEvent('rfContractList');
    goBack();
  }
  function chooseAddress(end: End) {
    const { custId: ownerId, custType: ownerType, custName } = contract;
    if (ownerId) goTo('ChargeAddress', { index: 0, type: typeOf(end), ownerId, ownerType, custName });
  }
  const address = (end: End) => (
    <ContractAddressRow
      end={end}
      detail={contract}
      curVersionCode={isOnMap}
      changeAddressVisible={() =>
        isOnMap ? goTo('SupplySharingSelectAddressMap', { type: typeOf(end), index: 0 }) : setSheet(end)
      }
      toSelectAddress={() => chooseAddress(end)}
      onChangeDetails={(details) => setContract((previous) => withDetails(previous, end, details))}
    />
  );
  const end = sheet === 'From' || sheet === 'To' ? sheet : undefined;

  return (
    <>
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.form}>
        <GradientFoldTitle title="基础信息" />
        <ContractBaseInfo detail={contract} onChangeDetail={change} />
        <AddressModeSwitch
          curVersionCode={isOnMap}
          changeVersion={() => {
            setIsOnMap(!isOnMap);
            setContract(withoutPlaces);
          }}
        />
        {address('From')}
        {address('To')}
        <GradientFoldTitle title="货物信息" />
        {units.length ? (
          <ContractGoodsInfo
            detail={contract}
            onChangeDetail={change}
            chooseGoods={() => setSheet('goods')}
            editRemark={() => setSheet('remark')}
          />
        ) : retry ? (
          <Notice text="货物单位加载失败，点击重试" onPress={retry} />
        ) : null}
        <GradientFoldTitle title="运费信息" />
        <ContractFreightInfo detail={contract} onChangeDetail={change} setLosses={() => setSheet('losses')} />
        <GradientFoldTitle title="签署方" />
        <PartyRows parties={contract.signerList ?? []} onChange={(signerList) => change({ signerList })} />
      </ScrollView>
      <BottomSubmitBar title="提交" onSubmit={submit} />

      <LossSettingModal
        visible={sheet === 'losses'}
        changeVisible={close}
        detail={contract}
        getData={(terms) => {
          change(terms);
          close();
        }}
      />
      <GoodsTypePicker
        visible={sheet === 'goods'}
        changeVisible={close}
        getData={({ goodsType }) => {
          change({ goodsName: goodsType.name, goodsTypeId: goodsType.id });
          close();
        }}
      />
      <bizComponents.Address
        yn
        visible={end !== undefined}
        changeVisible={close}
        getAdressData={({ list }) => end && setContract((previous) => withPicked(previous, end, list))}
      />
      <RemarkModal
        visible={sheet === 'remark'}
        changeRemarkVisible={close}
        remark={contract.remark}
        changeRemark={(remark) => change({ remark })}
      />
    </>
  );
}

const styles = StyleSheet.create({ form: { flex: 1, backgroundColor: Colors.fill4 } });
