import { _ } from '@/app/utils';

/** The lists of service shops. Each has a title, and the platform's code for the service. */
export const shopKinds = {
  repair: { title: '维修保养', serviceType: 1 },
  tyre: { title: '轮胎服务', serviceType: 2 },
  parts: { title: '配件用品', serviceType: 3 },
  rescue: { title: '道路救援', serviceType: 4 },
} as const;
export type ShopKind = keyof typeof shopKinds;

export type Shop = {
  id: string;
  shopName?: string;
  shopAddress?: string;
  businessStartDay?: string;
  businessEndDay?: string;
  businessStartTime?: string;
  businessEndTime?: string;
  serviceAndNameList?: { name: string }[] | null;
  longitude?: number | string;
  latitude?: number | string;
  mobile?: string;
  /** HTML. */
  shopDesc?: string | null;
  /** The shop's first picture, which is shown in lists. */
  imageId?: string | null;
};

export function formatHours({ businessStartDay, businessEndDay, businessStartTime, businessEndTime }: Partial<Shop>) {
  const dayRange = `${businessStartDay ?? ''}至${businessEndDay ?? ''}`;
  return `${dayRange} ${businessStartTime ?? ''}-${businessEndTime ?? ''}`;
}

export const openDirections = ({ longitude, latitude, shopAddress }: Partial<Shop>) =>
  _.turn2MapApp({ lon: Number(longitude ?? 0), lat: Number(latitude ?? 0), name: shopAddress });
