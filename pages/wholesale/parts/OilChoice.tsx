/*
 * Offers two dependent selections: the brand decides which fuel types are loaded. The selected
 * values belong to the caller and are changed through change, while this code holds only the
 * loaded options.
 */
import { api } from '@/app/api';
import { tip } from '@/app/navigation';
import { FormSelect, showOptionPicker, toListReply, useServerData } from '@/common';

import type { Purchase } from '../purchase';
import type { Brand, OilType } from '../sales';
import { nothing } from '../usePurchase';

/** Says that the options are still loading, and retries the request if it failed. */
function tellMissing({ failed, reload }: { failed: boolean; reload: () => unknown }) {
  // The tip is the same in both cases; the user presses the field again once the options have
  // arrived.
  if (failed) void reload();
  tip('正在加载，请稍后再选');
}

type OilChoiceProps = Pick<Purchase, 'brand' | 'oilType'> & {
  change: (part: Pick<Partial<Purchase>, 'brand' | 'oilType'>) => unknown;
};

/** Lets the user select the brand and the type of fuel. */
export function OilChoice({ brand, oilType, change }: OilChoiceProps) {
  const brands = useServerData(() => toListReply(api.wholesale.queryBrandList<Brand[] | null>()));
  // The types depend on the brand, so without one no request is made.
  const oilTypes = useServerData(async () => {
    if (!brand) return nothing;
    return toListReply(api.wholesale.queryOilTypeList<{ oilType: OilType }[] | null>({ brandId: brand.id }));
  }, brand?.id);

  function chooseBrand() {
    if (!brands.data) return tellMissing(brands);
    if (!brands.data.length) return tip('暂无可选品牌');
    // The picker's options need a name, which the fuel types already have.
    const options = brands.data.map((item) => ({ ...item, name: item.brandName }));
    showOptionPicker('品牌', options, brand?.brandName, (one) => {
      // A different brand clears the fuel type, which belonged to the old one. Selecting the same
      // brand again keeps it.
      if (one.id !== brand?.id) change({ brand: one, oilType: undefined });
    });
  }
  function chooseOilType() {
    if (!brand) return tip('请先选择品牌');
    // Missing data means not loaded, whereas an empty list means that the brand has no types.
    if (!oilTypes.data) return tellMissing(oilTypes);
    const types = oilTypes.data.map((item) => item.oilType);
    if (!types.length) return tip('暂无可选油品');
    showOptionPicker('油品', types, oilType?.name, (one) => change({ oilType: one }));
  }
  return (
    <>
      <FormSelect
        label="品牌"
        required
        placeholder="请选择品牌"
        selected={{ value: brand?.brandName }}
        onPress={chooseBrand}
      />
      <FormSelect
        label="油品"
        required
        placeholder="请选择油品"
        selected={{ value: oilType?.name }}
        onPress={chooseOilType}
      />
    </>
  );
}
