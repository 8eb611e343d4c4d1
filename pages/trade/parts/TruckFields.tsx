/*
 * Edits a truck record that the parent owns: values come in through `truck`, and each edit goes
 * out through `change` as a partial update. The types and the brand tree are loaded on mount and
 * feed two sheets, of which at most one is open. The date comes from the host's picker and the
 * mileage from a text field, so neither needs a sheet here.
 */
import dayjs from 'dayjs';
import { useState } from 'react';

import { api } from '@/app/api';
import { DataModule } from '@/app/host';
import { tip, withoutErrorTip } from '@/app/navigation';
import { _ } from '@/app/utils';
import { FormInput, FormSelect, OptionSheet, useServerData } from '@/common';

import { type BrandLevel, nameOf } from '../saleForm';
import type { DictEntry } from '../usedTrucks';

import { CarBrand } from './CarBrand';

/**
 * `mileage` stays a string so that unfinished input such as '3.' can be kept while typing; its
 * unit is 万公里. `licensingTime` is a year-month-day string, and is falsy until a date is picked.
 */
export type TruckForm = { type?: DictEntry; brand: readonly BrandLevel[]; licensingTime: string; mileage: string };
type TruckFieldsProps = { truck: TruckForm; change: (fields: Partial<TruckForm>) => unknown };

/**
 * Loads the truck types. If the service for used trucks returns none, loads the general list of vehicle types instead.
 */
async function fetchTruckTypes() {
  // An unsuccessful reply leads to the fallback just like an empty list, so its error tip is
  // suppressed. The fallback call is not wrapped.
  const typesReply = await withoutErrorTip(() => api.consignment.getDictByClassName('CarTypeEnum'));
  return typesReply.success && typesReply.data?.length ? typesReply : api.common.getDictByClassName('CarTypeEnum');
}

/** The fields for a truck that is for sale: its type, brand, first registration and mileage. */
export function TruckFields({ truck, change }: TruckFieldsProps) {
  const typesResult = useServerData(fetchTruckTypes);
  const brandsResult = useServerData(api.consignment.brandModelTree, {});
  // One value for both sheets instead of two flags, so they can't be open together. Undefined
  // means that both are closed.
  const [visibleSheet, setVisibleSheet] = useState<'type' | 'brand'>();

  function openTypeSheet() {
    // Blocks only while there is nothing to show yet. Data that is already there stays usable
    // during a reload.
    if (!typesResult.data && typesResult.loading) return tip('正在加载，请稍后再选');
    setVisibleSheet('type');
  }
  /** If the brands did not load when the page opened, loads them again. */
  async function openBrandSheet() {
    // The sheet opens whether or not the reload brings data. If it doesn't, `CarBrand` gets an
    // empty tree and shows the reason with a retry button.
    if (!brandsResult.data) await brandsResult.reload();
    setVisibleSheet('brand');
  }
  async function selectLicensingDate() {
    // The two patterns describe the same year-month-day form in different notations: the host's
    // picker takes `yyyy-MM-dd`, dayjs takes `YYYY-MM-DD`. Today is the latest date offered, and
    // an empty `licensingTime` is passed as undefined, meaning no default.
    const date = await DataModule.selectDate({
      format: 'yyyy-MM-dd',
      title: '上牌时间',
      defaultTime: truck.licensingTime || undefined,
      maxTime: dayjs().format('YYYY-MM-DD'),
    });
    // Without a date, the earlier value stays.
    if (date) change({ licensingTime: date });
  }

  // The brand field joins the level names with spaces and drops empty ones, so 'A', '' and 'C'
  // show as 'A C' without a double space.
  return (
    <>
      <FormSelect
        label="车辆类型"
        selected={{ value: truck.type?.name }}
        onPress={openTypeSheet}
        onRetry={typesResult.failed ? typesResult.reload : undefined}
      />
      <FormSelect
        label="品牌车型"
        selected={{ value: truck.brand.map(nameOf).filter(Boolean).join(' ') }}
        onPress={openBrandSheet}
      />
      <FormSelect label="上牌时间" required selected={{ value: truck.licensingTime }} onPress={selectLicensingDate} />
      <FormInput
        label="行驶里程"
        value={truck.mileage}
        placeholder="请输入里程"
        keyboardType="decimal-pad"
        onChange={(text) => change({ mileage: _.clearNoNum(text) })}
        unit="万公里"
      />
      <OptionSheet
        visible={visibleSheet === 'type'}
        title="车辆类型"
        options={typesResult.data ?? []}
        textOf={({ name }) => name}
        keyOf={({ code }) => code}
        selectedKey={truck.type?.code}
        onSelect={(type) => change({ type })}
        onClose={() => setVisibleSheet(undefined)}
      />
      <CarBrand
        brandModelVisible={visibleSheet === 'brand'}
        setBrandModelVisible={(isShown) => setVisibleSheet(isShown ? 'brand' : undefined)}
        brandModelTree={brandsResult.data ?? []}
        onReload={brandsResult.reload}
        failureReason={brandsResult.failureReason}
        setCarBrandOptions={(brand) => change({ brand })}
      />
    </>
  );
}
