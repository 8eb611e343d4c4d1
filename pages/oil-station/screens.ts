export { AddOilLocale } from './AddOilLocale';
export { OilPlatformWriteOffForOil } from './OilPlatformWriteOffForOil';
export { OilPlatformWriteOffRecord } from './OilPlatformWriteOffRecord';
