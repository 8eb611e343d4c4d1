import type { Region } from './address/levels';
import type { Unit } from './data/units';

declare module '@/app/api/apiTypes' {
  interface Services {
    /** No page saves addresses yet, and nobody knows the fields of these two requests. */
    'address.addAddress'(request: object): Reply;
    'address.editAddress'(request: object): Reply;
    /** Returns the regions within the given one, or the provinces if `parentCode` is empty. */
    'address.getAddressListNew'(request: { parentCode: string }): BareReply<Region[]>;
    'address.getAddressListNew02'(request: { parentCode: string }): BareReply<Region[]>;
    'supply.unitList'(): Reply<Unit[]>;
    /** `image` is the picture that the phone's face check returns, as text. */
    'user.ocrFace'(request: { image: string }): Reply;
  }
}
