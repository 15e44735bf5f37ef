/*
 * Plays a web font service from files on this machine. A request for css2 picks the file nearest
 * to the wanted style and weight and returns one rule that names it; the request for that name
 * then finds the file in a map built at load. Both steps make the name with fontFileName, so they
 * have to agree.
 */
import type { IncomingMessage, ServerResponse } from 'node:http'
import { createRequire } from 'node:module'
import { fontFileName, installedFont, type ShippedTypeface, shippedTypefaces } from 'platform/content'
import { fontService } from 'renderer/rules'
import { sendFile } from '../files/sendFile'

const headers = { 'Access-Control-Allow-Origin': '*' }

/** Stands for the outside web font service: style sheets by family, and the font files that they name. */
export async function answerFontService(
  request: IncomingMessage,
  response: ServerResponse,
  path: string,
  query: URLSearchParams,
): Promise<void> {
  if (path === 'css2') {
    const styleSheet = styleSheetOf(query.get('family') ?? '')
    response.writeHead(styleSheet ? 200 : 404, { ...headers, 'Content-Type': 'text/css' })
    return void response.end(styleSheet)
  }
  const file = fontFiles.get(path)
  // The 404 is written after sendFile says false, which relies on it having sent no headers by
  // then.
  if (!file || !(await sendFile(request, response, file, headers))) response.writeHead(404, headers).end()
}

const { resolve } = createRequire(import.meta.url)

/**
 * Resolving throws for a file that isn't installed, so a missing font stops the loading of this
 * module, not a later request.
 */
const fontFiles: ReadonlyMap<string, string> = new Map(
  shippedTypefaces.flatMap((typeface) =>
    typeface.files.map((file) => [fontFileName(typeface, file), resolve(installedFont(typeface, file))] as const),
  ),
)

/** "DM Sans:ital,wght@1,700": the closest file that the family has. */
function styleSheetOf(wanted: string): string | undefined {
  // Without a match all parts are undefined, no typeface is found, and the answer is 404.
  const [, name, isItalic, weight] = /^(.+):ital,wght@([01]),(\d+)$/.exec(wanted) ?? []
  const typeface = shippedTypefaces.find((shipped) => shipped.name === name)
  if (!typeface) return undefined
  const file = closestFile(typeface, isItalic === '1' ? 'italic' : 'normal', Number(weight))
  const source = `https://${fontService.fileHost}/${fontFileName(typeface, file)}`
  return `@font-face {
  font-family: '${name}';
  font-style: ${file.style};
  font-weight: ${file.weight};
  src: url(${source});
}
`
}

function closestFile({ files }: ShippedTypeface, style: string, weight: number) {
  // A wrong style costs more than the usual weights can differ: for italic 700, an italic 400
  // scores 300 and an upright 700 scores 1000. On a tie the earlier file stays.
  const distance = (file: (typeof files)[number]) => Math.abs(file.weight - weight) + (file.style === style ? 0 : 1000)
  return files.reduce((closest, file) => (distance(file) < distance(closest) ? file : closest))
}
