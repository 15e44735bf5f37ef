/*
 * Answers a few fixed paths with a complete small HTML page, filled from a table of titles and
 * texts; an unknown path gives undefined.
 */
import { ownValue } from 'basics/records'

/** What stands for the maker's own pages, which are outside of this studio. */
const pages: Readonly<Record<string, readonly [title: string, text: string]>> = {
  '/about/privacy': [
    'Privacy',
    'Everything that you make here stays in one folder on this computer. Nothing is sent anywhere.',
  ],
  '/about/account': [
    'Your account',
    'Your credits are played by the local host: they go down as you generate, and nothing is charged.',
  ],
  '/about/sign-in': [
    'Sign in',
    'There is nothing to enter. Go back to Brisel: the sign-in finishes by itself in a moment.',
  ],
}

export function aboutPage(path: string): string | undefined {
  const page = ownValue(pages, path)
  if (!page) return undefined
  const [title, text] = page
  // Title and text go into the markup without escaping, so the table has to hold valid HTML text:
  // a literal & or < must be written there as an entity. The path is not printed.
  return `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width"><meta name="color-scheme" content="light dark"><title>${title} – Brisel</title><style>body{font:17px/1.55 system-ui,sans-serif;max-width:34em;margin:18vh auto;padding:0 24px}h1{font-size:28px;letter-spacing:-.02em}</style><h1>${title}</h1><p>${text}</p></html>`
}
