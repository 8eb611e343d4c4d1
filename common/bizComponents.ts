export { Address } from './address/Address';
export { FallBackComponent } from './messages/FallBackComponent';

export { DriverInfoCard } from './details/DriverInfoCard';
export { FaceCheck, type FaceCheckHandle } from './gates/FaceCheck';
export { ListStatusTabs as HeadTabs } from './tabs/ListStatusTabs';
export { ListItem } from './rows/ListItem';
export { OilFreightRadio, OilFreightRadioCustom } from './tags/OilFreightRadio';
export { OwnerInfo } from './details/OwnerInfo';
export { RechargeHeader } from './header/RechargeHeader';
export { SignatureCapture, type SignatureHandle } from './forms/SignatureCapture';
export { TypeAssemble } from './tags/TypeAssemble';
export { WaybillLine } from './details/WaybillLine';
