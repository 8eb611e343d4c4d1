/*
 * Renders two form rows that pick a brand and then an oil type belonging to it. Nothing chosen is
 * stored here: a confirmed option goes up through `onChange`, and the new values come back as
 * props. Both handlers check that the list has arrived, then that it has entries, before the
 * picker opens.
 */
import { api } from '@/app/api';
import { tip } from '@/app/navigation';
import { FormSelect, listFrom, showOptionPicker, useServerData } from '@/common';

import type { Purchase } from '../purchase';
import { emptyReply } from '../usePurchase';

/** Says that the options are still loading, and retries the request if it failed. */
function handleMissingOptions({ failed, reload }: { failed: boolean; reload: () => unknown }) {
  if (failed) void reload();
  tip('正在加载，请稍后再选');
}

type OilFieldsProps = Pick<Purchase, 'brand' | 'oilType'> & {
  onChange: (fields: Pick<Partial<Purchase>, 'brand' | 'oilType'>) => unknown;
};

/** Lets the user select the brand and the type of fuel. */
export function OilFields({ brand, oilType, onChange }: OilFieldsProps) {
  const brandsResult = useServerData(listFrom(api.wholesale.queryBrandList));
  // Without a brand there is nothing to ask for, so `emptyReply` stands in for a request.
  const oilTypesResult = useServerData(
    async (brandId?: string) => (brandId ? listFrom(api.wholesale.queryOilTypeList)({ brandId }) : emptyReply),
    brand?.id,
  );

  function selectBrand() {
    if (!brandsResult.data) return handleMissingOptions(brandsResult);
    if (!brandsResult.data.length) return tip('暂无可选品牌');
    const options = brandsResult.data.map((item) => ({ ...item, name: item.brandName }));
    showOptionPicker('品牌', options, brand?.brandName, (selected) => {
      // Another brand clears the oil type, which came from the old brand's list. Confirming the
      // same brand again changes nothing, so the chosen oil type survives.
      if (selected.id !== brand?.id) onChange({ brand: selected, oilType: undefined });
    });
  }
  function selectOilType() {
    if (!brand) return tip('请先选择品牌');
    if (!oilTypesResult.data) return handleMissingOptions(oilTypesResult);
    // The picker gets the nested `oilType` entries, so the confirmed option can go to `onChange`
    // as it is.
    const options = oilTypesResult.data.map((item) => item.oilType);
    if (!options.length) return tip('暂无可选油品');
    showOptionPicker('油品', options, oilType?.name, (selected) => onChange({ oilType: selected }));
  }
  return (
    <>
      <FormSelect
        label="品牌"
        required
        placeholder="请选择品牌"
        selected={{ value: brand?.brandName }}
        onPress={selectBrand}
      />
      <FormSelect
        label="油品"
        required
        placeholder="请选择油品"
        selected={{ value: oilType?.name }}
        onPress={selectOilType}
      />
    </>
  );
}
