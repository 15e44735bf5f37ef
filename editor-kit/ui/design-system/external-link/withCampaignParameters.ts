/** What tells a site where its visitor comes from. */
export interface CampaignParameters {
  readonly source?: string
  readonly medium?: string
}

/** The address with its visitor's origin in front of its own query. */
export function withCampaignParameters(url: string, { source, medium }: CampaignParameters = {}): string {
  const added = [
    source && `utm_source=${encodeURIComponent(source)}`,
    medium && `utm_medium=${encodeURIComponent(medium)}`,
  ]
  if (!source && !medium) return url
  return url.replace(
    /^([^?#]*)(?:\?([^#]*))?/,
    (_, base: string, query?: string) => `${base}?${[...added, query].filter(Boolean).join('&')}`,
  )
}
