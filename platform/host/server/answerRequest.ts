/*
 * Routes each request to the part of the host that answers it. Paths under the run's token are
 * split into areas and end there, with a 404 if no area fits. The rest are tried in a fixed order,
 * from the start-up script through about pages, placeholder pictures and window pages to plain
 * files, and the first match answers.
 */
import type { IncomingMessage, ServerResponse } from 'node:http'
import type { Host } from '../Host'
import { hasToken } from './access/hasToken'
import { answerAddress } from './answerAddress'
import { answerControl } from './answerControl'
import { placeholderPicture } from './files/placeholderPicture'
import { takeUpload } from './files/takeUpload'
import { aboutPage } from './pages/aboutPage'
import type { PageSource } from './pages/PageSource'
import { answerFontService } from './pages/webFonts'
import { type Run, startUpScriptPath, withRun } from './pages/withRun'

interface Answering {
  readonly run: Run
  readonly host: Host
  readonly pages: PageSource
}

/** Everything but the window's own files lies under the run's token. */
export async function answerRequest(
  request: IncomingMessage,
  response: ServerResponse,
  { run, host, pages }: Answering,
): Promise<void> {
  const { pathname, searchParams } = new URL(request.url ?? '/', 'http://host')
  if (hasToken(pathname, run.token)) {
    // `/token/brisel/a/b` gives the area `brisel` and the path `a/b`; the first two parts are the
    // empty one before the slash and the token.
    const [area, ...rest] = pathname.split('/').slice(2)
    const path = rest.join('/')
    if (area === 'brisel') return answerAddress(request, response, host, path, searchParams)
    if (area === 'fonts') return answerFontService(request, response, path, searchParams)
    if (area === 'inbox' && request.method === 'PUT') return takeUpload(request, response, run.inbox, path)
    if (area === 'control' && request.method === 'POST') return answerControl(request, response, host)
    // A known area with the wrong method ends here too.
    return void response.writeHead(404).end()
  }
  if (pathname === startUpScriptPath)
    return send(response, 'text/javascript; charset=utf-8', await pages.startUpScript())
  const about = aboutPage(pathname)
  if (about) return send(response, 'text/html; charset=utf-8', about)
  const picture = placeholderPicture(pathname, searchParams.get('text') ?? '')
  if (picture) return send(response, 'image/svg+xml', picture)
  const page = await pages.page(pathname)
  // Compared with undefined, so an empty page still counts as found.
  if (page !== undefined)
    // The token makes each run's page its own, and no other site may frame it.
    return send(response, 'text/html; charset=utf-8', withRun(page, run), {
      'Cache-Control': 'no-store',
      'Content-Security-Policy': "frame-ancestors 'self'",
      'Cross-Origin-Resource-Policy': 'same-origin',
    })
  // `file` writes the response itself when it finds something; only its false leaves the 404 to be
  // sent here.
  if (!(await pages.file(request, response))) response.writeHead(404).end()
}

/**
 * Headers passed in replace the default `no-cache` instead of joining it, so a caller that gives
 * some must set its own `Cache-Control`.
 */
function send(
  response: ServerResponse,
  type: string,
  text: string,
  headers: Readonly<Record<string, string>> = { 'Cache-Control': 'no-cache' },
): void {
  response.writeHead(200, { 'Content-Type': type, 'X-Content-Type-Options': 'nosniff', ...headers }).end(text)
}
