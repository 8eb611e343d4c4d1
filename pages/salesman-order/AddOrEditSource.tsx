/*
 * Keeps one cargo source in form state, lets child sections, bottom sheets and device events
 * change it, and saves it. Adding and editing end in the same create request, but an edit first
 * fetches the platform's current version and moves the user's changes onto it. If that cannot be
 * done, the form shows the conflict and nothing is sent. After a successful save the flow closes
 * on the source list, which is then told to refresh.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { closeFlowAndGoTo, pushPage, type ScreenProps, sendDeviceEvent, tip, useDeviceResult } from '@/app/navigation';
import { requireData } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { CarDemandModal, GoodsInfoModal, usePlacesForm, useSheets } from '@/business/freight';
import { BottomSubmitBar, FormSelect, GradientFoldTitle, joinNames, QVHeader, showFailure } from '@/common';

import {
  consignorTypeNameOf,
  consignorTypes,
  type SourceForm,
  toPlatformSource,
  toSourceForm,
  validateSource,
  withCustomer,
} from './goodsSource';
import { CustInfoSection } from './parts/CustInfoSection';
import { formRowProps } from './parts/formRowProps';
import { PlacesSection } from './parts/PlacesSection';

/**
 * These blanks are merged over the form when the user clears the customer, so `ownerId`,
 * `ownerType` and `custMobile` keep their old values.
 */
const blankNameAndContacts = { custName: '', businessMan: '', businessManMobile: '', followerVOList: [] };

const placeFields = ['loadAddress', 'unLoadAddress'] as const;
const customerFields = [
  'ownerId',
  'custName',
  'custMobile',
  'ownerType',
  'businessMan',
  'businessManMobile',
  'followerVOList',
] as const;
/**
 * Fields in a group depend on each other, so they are compared together when an edit is moved onto
 * newer data. If a colleague changes the unloading place while the user changes the loading place,
 * the first group conflicts. If the colleague changes only the packaging, the user's place is
 * saved with the new packaging.
 */
const fieldGroups = [
  [...customerFields, ...placeFields],
  ['parentGoodsTypeName', 'goodsTypeName', 'goodsTypeId'],
  ['packagingTypeName', 'packagingTypeId'],
] as const;

/** The form for creating or editing a customer's cargo source: places, vehicles and goods. */
export function AddOrEditSource({ route }: ScreenProps<'AddOrEditSource'>) {
  const [{ detail, type }] = useState(route.params);
  const [source, change, , rebaseOrShowConflict] = usePlacesForm(() => toSourceForm(detail, type), {
    placeFields,
    dependentFields: customerFields,
  });
  const { openSheet, getSheetProps, applyChange } = useSheets<'vehicles' | 'goods', SourceForm>((fields) =>
    change((previous) => ({ ...previous, ...fields })),
  );
  useDeviceResult('custName', (customer) => void change((previous) => withCustomer(previous, customer)));
  // This event can concern a customer other than the one in the form, so the ID is checked first.
  // With `ownerId` 3001, an event with id 3002 leaves the form untouched.
  useDeviceResult(
    'setOrderAndContractFollowerVOList',
    (customer) =>
      void change((previous) => (customer.id === previous.ownerId ? withCustomer(previous, customer) : previous)),
  );

  async function submit() {
    const errorMessage = validateSource(source);
    if (errorMessage) return tip(errorMessage);
    let sourceToSave: SourceForm | undefined = source;
    if (type === 'edit') {
      // Fetched on submit rather than on opening, so that changes made while the user was typing
      // are noticed.
      const currentReply = await requireData(api.salesman.getSourceDetail(source.id ?? ''));
      if (!currentReply.success) return tip(currentReply.msg);
      sourceToSave = rebaseOrShowConflict(toSourceForm(currentReply.data, type), fieldGroups);
      if (!sourceToSave) return;
    }
    const reply = await api.salesman.createGoodsSource(toPlatformSource(sourceToSave));
    // A failed add may still have created a source, as the last text says, so `showFailure` also
    // gets a way to open the list. A failed edit shows only its message.
    if (!reply.success)
      return type === 'add'
        ? showFailure(reply, () => pushPage('SourceMain'), tip, '货源可能已经新增')
        : tip(reply.msg);
    tip(type === 'add' ? '添加成功' : '编辑成功');
    closeFlowAndGoTo('SourceMain');
    // `SourceMain` reads 1 as the cargo source tab, so it switches there if needed and reloads.
    sendDeviceEvent('refrashTransportList', 1);
  }

  const { custName, ownerId, ownerType, vehicleType, vehicleLength, parentGoodsTypeName, packagingTypeName } = source;
  const vehicleText = joinNames(vehicleType, vehicleLength);
  // The goods row stays empty until a goods type is set, even if a packaging is known. With 钢材, 捆装
  // and no consignor name it reads 钢材、捆装.
  const goodsDetails = [parentGoodsTypeName, packagingTypeName, consignorTypeNameOf(source.consignorType)];
  return (
    <View style={styles.page}>
      <QVHeader title={type === 'add' ? '新增货源' : '编辑货源'} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <GradientFoldTitle title="货主信息" />
        <CustInfoSection
          detail={{
            custId: ownerId,
            custName,
            businessName: source.businessMan,
            businessMobile: source.businessManMobile,
            followerVOList: source.followerVOList,
          }}
          clearCustName={() => applyChange(blankNameAndContacts)}
        />
        <GradientFoldTitle title="路线信息" />
        <PlacesSection
          places={source}
          // If the user has cleared the customer, `ownerId` is still set. Don't offer that customer's addresses.
          owner={{ ownerId: custName && ownerId, ownerType, custName }}
          routerFrom="AddOrEditSource"
          onChange={change}
        />
        <GradientFoldTitle title="运输信息" />
        <FormSelect
          {...formRowProps}
          label="用车需求"
          selected={{ value: vehicleText }}
          onPress={() => openSheet('vehicles')}
        />
        <FormSelect
          {...formRowProps}
          required
          label="货物信息"
          selected={{ value: parentGoodsTypeName && goodsDetails.filter(Boolean).join('、') }}
          onPress={() => openSheet('goods')}
        />
      </ScrollView>
      <BottomSubmitBar title="提交" onSubmit={submit} />
      <CarDemandModal
        {...getSheetProps('vehicles')}
        detail={source}
        getData={({ carModel, carLength }) => applyChange({ vehicleType: carModel, vehicleLength: carLength })}
      />
      <GoodsInfoModal
        {...getSheetProps('goods')}
        consignorTypes={consignorTypes}
        detail={{ ...source, goodsTypeName: parentGoodsTypeName }}
        getData={({ goodsTypeName, ...others }) =>
          applyChange({ ...others, goodsTypeName, parentGoodsTypeName: goodsTypeName })
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { paddingBottom: px2dp(48) },
});
