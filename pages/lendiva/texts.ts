/** What the platform says of the lender and his terms. */
export type LoanTexts = { agencyCompanyName?: string; yearRateText?: string; lastDescription?: string };

/** The platform keeps them as JSON text; anything else says nothing. */
export function readTexts(keys?: string | null): LoanTexts {
  try {
    return (JSON.parse(keys ?? '') as LoanTexts | null) ?? {};
  } catch {
    return {};
  }
}
