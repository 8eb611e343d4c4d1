export { Address } from '../address/Address';
export { FallBackComponent } from '../messages/FallBackComponent';

export { DriverInfoCard } from './DriverInfoCard';
export { FaceCheck, type FaceCheckHandle } from './FaceCheck';
export { HeadTabs } from './HeadTabs';
export { ListItem } from './ListItem';
export { OilFreightRadio, OilFreightRadioCustom } from './OilFreightRadio';
export { OwnerInfo } from './OwnerInfo';
export { RechargeHeader } from './RechargeHeader';
export { SignatureCapture, type SignatureHandle } from './SignatureCapture';
export { TypeAssemble } from './TypeAssemble';
export { WaybillLine } from './WaybillLine';
