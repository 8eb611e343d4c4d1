import { useEffect, useState } from 'react';

import { api } from '@/app/api';

/** Address of one of the platform's web pages, by its code in the configuration; empty until it has come. */
export function usePageAddress(code: string) {
  const [address, setAddress] = useState('');
  useEffect(() => {
    api.user.getConfigValue<{ keys: string }>({ code }).then((reply) => {
      if (reply.success) setAddress(reply.data?.keys ?? '');
    });
  }, [code]);
  return address;
}
