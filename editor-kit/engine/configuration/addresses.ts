/** The address resolved against a base (the page's, where there is one), ending in exactly one slash. */
export function normalizeBaseURL(url = '', base: string | undefined = globalThis.location?.href): string {
  return new URL(url, base).href.replace(/\/*$/, '/')
}

/** A file of the engine below the core base address. Without a base it lies beside the page. */
export function coreFileURL(path: string, coreBaseURL?: string): string {
  if (coreBaseURL) return coreBaseURL + path.slice(path.lastIndexOf('/') + 1)
  return new URL(path, globalThis.location?.origin).href
}
