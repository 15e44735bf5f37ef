import { runMetaName } from '../line/messages'

/** What this page knows of the host's run: a restarted host has another token. */
export interface PageRun {
  readonly token: string
  readonly inbox: string
}

export function readRun(page: Document): PageRun | undefined {
  const meta = page.querySelector<HTMLMetaElement>(`meta[name="${runMetaName}"]`)
  return meta ? { token: meta.content, inbox: meta.dataset.inbox ?? '' } : undefined
}

/** Asks the page's own address anew, which only this site may read. */
export async function fetchRun(fetchPage: typeof fetch): Promise<PageRun | undefined> {
  const response = await fetchPage(new URL('./', location.href), { cache: 'no-store' })
  return response.ok ? readRun(new DOMParser().parseFromString(await response.text(), 'text/html')) : undefined
}
