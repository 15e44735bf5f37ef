import { runMetaName } from '../../line/messages'

export const startUpScriptPath = '/brisel-start-up.js'

/** What the start-up script must know of this run. */
export interface Run {
  /** Opens everything but the window's own files. Stands in the page's text alone, which no other site can read. */
  readonly token: string
  /** Where files go that the person hands to the window. */
  readonly inbox: string
}

/** The page with the run and the start-up script before its first script. */
export function withRun(page: string, { token, inbox }: Run): string {
  const own = `<meta name="${runMetaName}" content="${token}" data-inbox="${escaped(inbox)}"><script src="${startUpScriptPath}"></script>`
  const place = /<script\b|<\/head>|<body\b/i.exec(page)?.index ?? 0
  return page.slice(0, place) + own + page.slice(place)
}

export const escaped = (text: string) => text.replace(/&/g, '&amp;').replace(/"/g, '&quot;').replace(/</g, '&lt;')
