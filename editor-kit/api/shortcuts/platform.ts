/** What the web view says of its platform. Scripts have none. */
const host = (): Partial<Navigator> => (typeof navigator === 'undefined' ? {} : navigator)

/** The command key is the primary modifier. */
export function isApplePlatform(): boolean {
  const view = host()
  return /mac|iphone|ipad|ipod/i.test(view.platform || view.userAgent || '')
}

/** Text fields edit as they do there. */
export const isMacPlatform = (): boolean => /Mac|iPod|iPhone|iPad/.test(host().platform ?? '')
