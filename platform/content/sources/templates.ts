/*
 * Describes finished designs as plain data: a page size, a background picture and a list of parts
 * with their places. Each list of designs becomes a source whose assets hold just a label and the
 * addresses of the design file and its thumbnail. The layouts travel beside the assets in
 * templates, for code that needs the parts themselves. Still designs and those with a length go
 * into two separate sources.
 */
import { addressIn, type ContentAsset, type ContentSource, label } from '../ContentSource'
import type { ComponentPart } from './components'

interface Template {
  readonly name: string
  readonly label: ContentAsset['label']
  readonly width: number
  readonly height: number
  /** One of the pictures. */
  readonly picture: string
  readonly parts: readonly ComponentPart[]
  /** Films last so long, and their texts come in one after the other. */
  readonly seconds?: number
}

const white = '#ffffff'
const ink = '#17181c'

/**
 * Places are in pixels of the design's own page. The dark lines stand at 250 and 450 near the top,
 * the white one at 1130 near the foot, so another picture may call for other colours.
 */
const invitation: Template = {
  name: 'invitation',
  label: label('Invitation', 'Einladung'),
  width: 1080,
  height: 1350,
  picture: 'lavender',
  parts: [
    { kind: 'text', text: 'Summer', family: 'Fraunces', weight: 'semiBold', size: 190, ...row(250, 1080), color: ink },
    { kind: 'text', text: 'in the garden', family: 'Caveat', weight: 'bold', size: 110, ...row(450, 1080), color: ink },
    {
      kind: 'text',
      text: 'Saturday, 4 pm\nBring a friend',
      family: 'DM Sans',
      weight: 'medium',
      size: 46,
      ...row(1130, 1080),
      color: white,
    },
  ],
}

/**
 * The panel is centred on the page: 140 + 800 leaves 140 on the right, and 330 + 420 leaves 330
 * below. Both texts start within its height, at 410 and 590, so they have to move along with it.
 */
const announcement: Template = {
  name: 'announcement',
  label: label('Announcement', 'Ankündigung'),
  width: 1080,
  height: 1080,
  picture: 'papers',
  parts: [
    { kind: 'rect', x: 140, y: 330, width: 800, height: 420, radius: 36, color: white },
    {
      kind: 'text',
      text: 'We are open',
      family: 'Bricolage Grotesque',
      weight: 'extraBold',
      size: 118,
      letterSpacing: -0.04,
      ...row(410, 1080),
      color: ink,
    },
    {
      kind: 'text',
      text: 'Monday to Friday, 8 to 18',
      family: 'DM Sans',
      weight: 'medium',
      size: 44,
      ...row(590, 1080),
      color: '#4b5260',
    },
  ],
}

const quote: Template = {
  name: 'quote',
  label: label('Quote', 'Zitat'),
  width: 1080,
  height: 1080,
  picture: 'night',
  parts: [
    {
      kind: 'text',
      text: 'The best time to look up is now.',
      family: 'Instrument Serif',
      style: 'italic',
      size: 130,
      lineHeight: 1.05,
      ...row(360, 1080),
      color: white,
    },
  ],
}

/**
 * Row has to be given this page's own width of 1920; with 1080 the texts would sit too far left.
 */
const opening: Template = {
  name: 'opening',
  label: label('Opening titles', 'Vorspann'),
  width: 1920,
  height: 1080,
  seconds: 6,
  picture: 'canyon',
  parts: [
    { kind: 'text', text: 'Red canyon', family: 'Bebas Neue', size: 300, ...row(330, 1920), color: white },
    {
      kind: 'text',
      text: 'A film about stone and wind',
      family: 'DM Sans',
      weight: 'medium',
      size: 56,
      ...row(680, 1920),
      color: white,
    },
  ],
}

/**
 * An upright page, so row gets 1080, the width, and not the 1920 of its height.
 */
const story: Template = {
  name: 'story',
  label: label('Story', 'Story'),
  width: 1080,
  height: 1920,
  seconds: 6,
  picture: 'surf',
  parts: [
    {
      kind: 'text',
      text: 'Gone\nswimming',
      family: 'Bricolage Grotesque',
      weight: 'extraBold',
      size: 172,
      lineHeight: 0.95,
      letterSpacing: -0.04,
      ...row(640, 1080),
      color: white,
    },
    {
      kind: 'text',
      text: 'Back on Monday',
      family: 'Caveat',
      weight: 'bold',
      size: 110,
      ...row(1100, 1080),
      color: white,
    },
  ],
}

/** In the middle of a page of this width. */
function row(y: number, width: number) {
  // Leaves 8 percent free on each side: on a page of 1080 a text starts at 86.4 and is 907.2 wide.
  // The designs above call this while the module loads, which works only because a function
  // declaration is hoisted; as a const arrow function it would throw there.
  return { x: width * 0.08, y, width: width * 0.84, align: 'Center' } as const
}

/**
 * Keeps the full layouts within reach, as the assets alone do not tell what is on a page.
 */
export interface TemplateSource extends ContentSource {
  readonly templates: readonly Template[]
}

/**
 * The name decides the id and both addresses, so the design file and the thumbnail must be stored
 * under it: invitation leads to invitation.ozm and thumbnails/invitation.webp.
 */
const source = (id: string, templates: readonly Template[]): TemplateSource => ({
  id,
  templates,
  assets: templates.map(({ name, ...template }) => ({
    id: `${id}.${name}`,
    label: template.label,
    meta: { uri: addressIn(id, `${name}.ozm`), thumbUri: addressIn(id, `thumbnails/${name}.webp`) },
  })),
})

export const templates = source('zv.zelvan.template', [invitation, announcement, quote])
export const filmTemplates = source('zv.zelvan.video.template', [opening, story])
