import { isDriver } from '@/app/stores';

/** Drivers go by two names, depending on where they chose who they are. */
export const drives = (role: string) => isDriver(role) || role === 'driver';
