/*
 * Collects the logos, graphics and images of a style as plain picture records and turns them all
 * into image assets in one place. Each kind has its own collector, which settles labels, ink and
 * background, while the shared step builds the address, the id and the metadata. Only SVG files
 * are ever given an ink. Groups come out in a fixed order, logos first, and gradients are reported
 * as omitted because they have no file.
 */
import { isHexColor } from 'basics/colors'
import { capitalized } from 'basics/words'
import type { AssetDefinition } from 'editor-kit/module'
import type { StyleDocument, StyleGraphic, StyleLogo, StyleScheme } from 'renderer/bridge'
import { plateFor } from 'renderer/style/document'
import type { NoteOmission, StyleFileUrl } from './StyleLibraries'
import { schemeColor } from './styleColors'

const mimeTypes: Readonly<Record<string, string>> = {
  svg: 'image/svg+xml',
  png: 'image/png',
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  webp: 'image/webp',
  gif: 'image/gif',
}

/**
 * Lower case, so "a/Mark.PNG" gives "png". A dot in a folder name doesn't count: "v1.2/mark" gives
 * an empty string, and its asset then falls back to the general binary type.
 */
const extensionOf = (file: string) => /\.([^./]+)$/.exec(file)?.[1]?.toLowerCase() ?? ''
const isDrawing = (file: string) => extensionOf(file) === 'svg'
/**
 * Drops the folders and the last extension: "art/wave.v2.svg" becomes "wave.v2". A name that only
 * begins with a dot, such as ".svg", stays whole rather than becoming empty.
 */
const nameOfFile = (file: string) => file.replace(/^.*\//, '').replace(/(?<=.)\.[^.]*$/, '')

interface Picture {
  readonly file: string
  readonly label: string
  readonly ink?: string | null | undefined
  readonly background?: string | null | undefined
  readonly width?: number | null | undefined
  readonly height?: number | null | undefined
  /** Where one file gives several assets. */
  readonly variant?: string
}

type Pictures = readonly Picture[]

/** Logos, graphics and images. What is drawn in one ink takes it from the scheme that it is meant for. */
export function styleImageAssets(
  document: StyleDocument,
  fileUrl: StyleFileUrl,
  omit: NoteOmission,
): readonly AssetDefinition[] {
  // The id joins group, file and variant, as in "logos.mark.svg.dark". Without the variant, the
  // versions of one logo for several schemes would share an id.
  const assetsOf = (group: string, pictures: Pictures) =>
    pictures.map(({ file, label, ink, background, width, height, variant }): AssetDefinition => {
      const uri = fileUrl(file, isHexColor(ink) ? ink : null)
      return {
        id: [group, file, variant].filter(Boolean).join('.'),
        label: { en: label },
        groups: [group],
        meta: {
          uri,
          thumbUri: uri,
          mimeType: mimeTypes[extensionOf(file)] ?? 'application/octet-stream',
          kind: 'image',
          blockType: '//zv.zelvan.ozm/graphic',
          fillType: '//zv.zelvan.ozm/fill/image',
          shapeType: '//zv.zelvan.ozm/shape/rect',
          ...(width && height && { width, height }),
          ...(isHexColor(background) && { background }),
        },
      }
    })
  return [
    ...assetsOf('logos', logoPictures(document)),
    ...assetsOf('graphics', graphicPictures(document, omit)),
    ...assetsOf('images', imageryPictures(document)),
  ]
}

function logoPictures({ logo: { logos }, schemes }: StyleDocument): Pictures {
  const primaryFirst = [...logos.filter(({ primary }) => primary), ...logos.filter(({ primary }) => !primary)]
  return primaryFirst.flatMap((logo): Pictures => {
    const { file, name, kind, width, height } = logo
    const picture = { file, label: name || capitalized(kind || 'logo'), width, height }
    // A logo splits into one picture a scheme only if it takes an ink, is an SVG and there are
    // schemes to take it from. Otherwise it stays a single picture on a ground that suits it.
    if (!(logo.currentColor || logo.ink) || !isDrawing(file) || !schemes.length)
      return [{ ...picture, background: groundOfLogo(logo, schemes) }]
    // The first scheme keeps the plain label and later ones add their id: "Logo", then "Logo
    // (dark)".
    return schemes.map(({ id, colors }, index) => ({
      ...picture,
      variant: id,
      label: index ? `${picture.label} (${id})` : picture.label,
      ink: colors.foreground,
      background: colors.background,
    }))
  })
}

function groundOfLogo(logo: StyleLogo, schemes: readonly StyleScheme[]): string | undefined {
  const { backgrounds, readableOn, colors } = logo
  // Searches in the order of the schemes, not of the ids. With schemes light and dark and ids
  // "dark, light", the light one is found.
  const firstOf = (ids: readonly string[] | null | undefined) => schemes.find(({ id }) => ids?.includes(id))
  const ground = (firstOf(backgrounds) ?? firstOf(readableOn) ?? schemes[0])?.colors.background
  return colors ? plateFor(colors, ground ? [ground] : []) : ground
}

function graphicPictures({ graphics, imagery, schemes: [scheme] }: StyleDocument, omit: NoteOmission): Pictures {
  type Graphic = Pick<StyleGraphic, 'name' | 'files' | 'mono' | 'ink' | 'colorRole'> & { readonly kind: string }
  // Shapes are given the fields of a graphic with every ink setting off, so they keep the colours
  // in their files.
  const shapes = imagery?.shapes.map((shape): Graphic => ({ ...shape, mono: false, ink: false, colorRole: null })) ?? []
  const seen = new Set<string>()
  return [...graphics, ...shapes].flatMap(({ kind, name, files, mono, ink, colorRole }: Graphic): Pictures => {
    if (kind === 'gradient') {
      omit(name, 'a gradient has no file to place')
      return []
    }
    return files.flatMap((file): Pictures => {
      // A file listed twice is placed once, under the first name that holds it. Graphics come
      // before shapes, so a graphic's label and ink win.
      if (seen.has(file)) return []
      seen.add(file)
      const label = files.length > 1 ? `${name}: ${nameOfFile(file)}` : name
      if (!(mono || ink) || !isDrawing(file) || !scheme) return [{ file, label }]
      // Only the first scheme colours graphics. A role that is absent, or that the scheme has no
      // colour for, falls back to the foreground.
      const color = (colorRole && schemeColor(scheme, colorRole)) || scheme.colors.foreground
      return [{ file, label, ink: color, background: scheme.colors.background }]
    })
  })
}

const imageryPictures = ({ imagery }: StyleDocument): Pictures =>
  imagery?.images.map(({ file, role, width, height }) => ({
    file,
    label: role ? capitalized(role) : nameOfFile(file),
    width,
    height,
  })) ?? []
