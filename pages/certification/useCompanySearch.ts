import { useRef, useState } from 'react';

import { api } from '@/app/api';

import type { Company } from './apiTypes';

/** Searches for logistics companies by name. Only the reply to the latest search counts. */
export function useCompanySearch() {
  const [companies, setCompanies] = useState<Company[]>([]);
  const latestSearchIdRef = useRef(0);

  async function search(entName: string) {
    const searchId = ++latestSearchIdRef.current;
    const reply = await api.supply.getLegal({ entName });
    // If no reply arrived, the previous results stay visible.
    if (searchId === latestSearchIdRef.current && !reply.isLost) setCompanies((reply.success && reply.data) || []);
  }
  function clearResults() {
    latestSearchIdRef.current++;
    setCompanies([]);
  }
  return { companies, search, clearResults };
}
