/*
 * Provides dialogs for the vehicles, an amount with its unit, and the goods of an order. Each one
 * hands its starting values to `FormSheet` as `first`, draws its inputs from the `fields` it gets
 * back and reports edits through `change`. The result reaches the parent through `getData`; the
 * vehicle dialog filters it first. Lists from the server count as empty until they have arrived.
 */
import { api } from '@/app/api';
import { FormInput, useServerData, useUnits } from '@/common';
import { FormSheet, OptionTiles } from '@/common/freight';

import type { Order } from '../orders';

type Option = { id?: string; name?: string };
type Goods = Option & { sons?: Option[] | null };
type DialogProps<Data> = { visible: boolean; changeVisible: () => void; getData: (data: Data) => unknown };

/**
 * Compares ids, not objects, because the chosen options come from the order and the offered ones
 * from the server. Two options without an id count as the same.
 */
const has = (options: readonly Option[], { id }: Option) => options.some((option) => option.id === id);
/**
 * Returns a new array and leaves the given one as it is. With A and B chosen, a tap on B gives A,
 * and a tap on C gives A, B, C.
 */
const toggled = (options: readonly Option[], option: Option) =>
  has(options, option) ? options.filter(({ id }) => id !== option.id) : [...options, option];

/** What was chosen of a list, in its order; all of it while the list is unknown. */
const listed = (chosen: Option[], options?: Option[] | null) =>
  options?.length ? options.filter((option) => has(chosen, option)) : chosen;

type CarDemand = { carModel: Option[]; carLength: Option[] };

/** Which kinds and lengths of vehicles an order needs. */
export function CarDemandModal({ detail, getData, ...dialog }: DialogProps<CarDemand> & { detail: Order }) {
  // The two lists load independently, so either may be absent when the user confirms; `listed`
  // then passes the choice on unfiltered. Once a list is there, a stored choice whose id it lacks
  // is dropped.
  const { data: types } = useServerData(() => api.salesman.getTruckType<Option[] | null>());
  const { data: lengths } = useServerData(() => api.salesman.allCarLength<Option[] | null>({}));
  // `as const` keeps `field` as the literal names, so `fields[field]` has the type of an option
  // list.
  const lists = [
    { title: '车型', field: 'carModel', options: types ?? [] },
    { title: '车长', field: 'carLength', options: lengths ?? [] },
  ] as const;
  return (
    <FormSheet<CarDemand>
      {...dialog}
      title="用车需求"
      first={{ carModel: detail.vehicleType ?? [], carLength: detail.vehicleLength ?? [] }}
      getData={(chosen) =>
        getData({ carModel: listed(chosen.carModel, types), carLength: listed(chosen.carLength, lengths) })
      }
    >
      {(fields, change) =>
        lists.map(({ title, field, options }) => (
          <OptionTiles
            key={field}
            title={title}
            note="(可多选)"
            options={options}
            isChosen={(option) => has(fields[field], option)}
            onTap={(option) => change({ [field]: toggled(fields[field], option) })}
          />
        ))
      }
    </FormSheet>
  );
}

/**
 * The amount stays text while it is edited, exactly as typed; no number is made of it here.
 */
type Amount = { weight: string; unit?: string };
type UnitPriceModalProps = DialogProps<Amount> & {
  title: string;
  weight?: Order['weight'];
  unit?: string;
  /** The amount is money for each unit. */
  isPrice?: boolean;
};

/** An amount with its unit; tons, unless the order says otherwise. */
export function UnitPriceModal({ weight, unit, isPrice, ...dialog }: UnitPriceModalProps) {
  const { units, unitName } = useUnits();
  // Used only if the order has no unit. If the code of 吨 is 'ton', an order without a unit starts
  // with 'ton', while one with 'Trip' keeps it. Without such a unit in the list, the text is
  // empty.
  const usual = units.find(({ name }) => name === '吨')?.code;
  return (
    <FormSheet<Amount> {...dialog} first={{ weight: String(weight ?? ''), unit: unit || String(usual ?? '') }}>
      {(fields, change) => (
        <>
          <FormInput
            label={`${isPrice ? '元/' : ''}${unitName(fields.unit)}`}
            placeholder="必填，请输入数量"
            keyboardType="decimal-pad"
            value={fields.weight}
            onChange={(typed) => change({ weight: typed })}
            style={{ paddingHorizontal: 16 }}
          />
          <OptionTiles
            title="单位"
            options={units}
            isChosen={({ code }) => String(code) === fields.unit}
            onTap={({ code }) => change({ unit: String(code) })}
          />
        </>
      )}
    </FormSheet>
  );
}

type GoodsInfo = Pick<Order, 'goodsTypeName' | 'packagingTypeName' | 'consignorType'>;

const consignors = [
  { name: '货主', code: 1 },
  { name: '信息部', code: 2 },
];
/**
 * The codes 1 and '1' both give 货主; a missing or unknown one gives undefined.
 */
export const consignorName = (type?: number | string) => consignors.find(({ code }) => code === Number(type))?.name;

/** What is sent, how it is packed and who sends it. */
export function GoodsInfoModal({ detail, ...dialog }: DialogProps<GoodsInfo> & { detail: Order }) {
  // A group with `sons` is replaced by them, and one without stands for itself: A with A1 and A2,
  // followed by a plain B, gives A1, A2, B. Goods and packagings are stored by name, so options
  // with equal names appear selected together.
  const { data: goods } = useServerData(() => api.salesman.allGoods<Goods[] | null>());
  const { data: packagings } = useServerData(() => api.salesman.allPackageType<Option[] | null>());
  const { goodsTypeName, packagingTypeName, consignorType } = detail;
  // The tiles compare the type with `===`, so it has to be a number: '2' becomes 2 and selects
  // 信息部. A missing type becomes NaN and then undefined, which selects nothing.
  return (
    <FormSheet<GoodsInfo>
      {...dialog}
      title="货物信息"
      first={{ goodsTypeName, packagingTypeName, consignorType: Number(consignorType) || undefined }}
    >
      {(fields, change) => (
        <>
          <OptionTiles
            title="货物种类"
            options={(goods ?? []).flatMap((group) => (group.sons?.length ? group.sons : [group]))}
            isChosen={({ name }) => name === fields.goodsTypeName}
            onTap={({ name }) => change({ goodsTypeName: name })}
          />
          <OptionTiles
            title="包装方式"
            options={packagings ?? []}
            isChosen={({ name }) => name === fields.packagingTypeName}
            onTap={({ name }) => change({ packagingTypeName: name })}
          />
          <OptionTiles
            title="发货人类型"
            options={consignors}
            isChosen={({ code }) => code === fields.consignorType}
            onTap={({ code }) => change({ consignorType: code })}
          />
        </>
      )}
    </FormSheet>
  );
}
