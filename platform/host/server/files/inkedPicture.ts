import { dataAddressOf } from './dataAddress'
import { pictureSize } from './pictureSize'

/** The same picture in one colour: plain drawings by their fills and strokes, all else by its opacity. */
export function inkedPicture(picture: Buffer, extension: string, ink: string): string {
  const drawing = extension === 'svg' ? picture.toString('utf8') : undefined
  // What is white in a mask says how much is seen.
  if (drawing && !/<(?:mask|filter|image|pattern)\b/i.test(drawing)) return inkedDrawing(drawing, ink)
  // Others are taken as squares and fit themselves in.
  const { width, height } = pictureSize(picture) ?? { width: 512, height: 512 }
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}"><filter id="ink" color-interpolation-filters="sRGB"><feFlood flood-color="${ink}"/><feComposite in2="SourceAlpha" operator="in"/></filter><image href="${dataAddressOf(`picture.${extension}`, picture)}" width="${width}" height="${height}" filter="url(#ink)"/></svg>`
}

const painted =
  /\b(fill|stroke|stop-color|color)(\s*[=:]\s*(?:["']\s*)?)(?!none\b|url\(|inherit\b|transparent\b)(#[\da-f]{3,8}|(?:rgb|hsl)a?\([^()]*\)|[a-z]+)/gi

function inkedDrawing(text: string, ink: string): string {
  const inked = text.replace(painted, (_, name: string, between: string) => `${name}${between}${ink}`)
  // Shapes without a fill of their own take the drawing's.
  return inked.replace(/<svg\b([^<>]*)>/i, (whole, attributes: string) =>
    /\bfill\s*=/.test(attributes) ? whole : `<svg${attributes} fill="${ink}">`,
  )
}
