/*
 * Turns laid-out pages and their plan into a scene of editor blocks, and that into text.
 * layOutScene makes the scene and, for some setups, a stack; appendPages then fills it page by
 * page, and can add later pages to a scene that already has some. A layout block becomes either a
 * text or a graphic with a shape and a fill, and all of them live in one shared Blocks store. On
 * each page clips are added before the other blocks, and sounds come last.
 */
import { setupFacts } from 'configurations'
import {
  appendChild,
  attach,
  type Block,
  Blocks,
  type BlockValues,
  childrenOf,
  rgba,
  sceneToText,
  workspaceFile,
} from 'platform/engine-module/scene-form'
import { editorCases } from 'renderer/style/document'
import { recordingName } from '../film/withSounds'
import {
  isClip,
  type Block as LayoutBlock,
  type PageLayout,
  type PictureBlock,
  type ShapeBlock,
  type TextBlock,
} from '../PageLayout'
import type { DesignPlan, Sound } from '../plan/DesignPlan'
import { bleedAt } from '../plan/format/sizedPage'
import { capHeight, type Face, firstBaseline } from '../typefaces'
import { usualSeconds } from '../values/secondsIn'
import { addClips, showWithPicture } from './addClips'
import { overTheEdge } from './bleed'
import { layGarment } from './garment'
import { captionKey, writeCaption } from './listingTexts'
import { color, make, type Values } from './make'
import type { OpenScene } from './OpenScene'
import { takeEffects } from './pictureEffects'

/** What a scene refers to as files of its design. */
export interface SceneFiles {
  /** Like the plan's pictures: a page may show one of them again. */
  readonly pictures: readonly string[]
  readonly clips?: DesignPlan['clips']
  /**
   * Looked up by what recordingName gives for a sound and a page's index.
   */
  readonly recordings?: DesignPlan['recordings']
  /** The whole family, so that the person can choose another weight, and the file that a face is set in. */
  fontOf(face: Face): NonNullable<BlockValues['textFont']>
  /** Of what a page is printed on. */
  fileOf(name: string): string
}

/** The pages as a scene that the editor opens and edits like any other. */
export function writeScene(pages: readonly PageLayout[], plan: DesignPlan, files: SceneFiles): string {
  const { blocks, scene } = layOutScene(pages, plan, files)
  return sceneToText(blocks, scene)
}

/**
 * Gives the blocks still open, so that a caller can go on working on the scene before it becomes
 * text.
 */
export function layOutScene(pages: readonly PageLayout[], plan: DesignPlan, files: SceneFiles): OpenScene {
  const blocks = new Blocks()
  const { headline } = plan.texts
  const layout = sceneLayouts[plan.setup] ?? 'Free'
  const scene = make(blocks, 'scene', {
    name: headline,
    metadata: { 'brisel.documentTitle': headline },
    'scene/mode': setupFacts[plan.setup].kind === 'film' ? 'Video' : 'Design',
    'scene/layout': layout,
    designUnit: 'Pixel',
    ...(plan.pages[0]?.dpi && { 'scene/dpi': plan.pages[0].dpi }),
    fontSizeUnit: 'Pixel',
  })
  // In a free layout the pages hang on the scene itself and carry their own positions. In the
  // others a stack holds them, with a spacing of 120 between them.
  const holder =
    layout === 'Free' ? scene : make(blocks, 'stack', { 'stack/spacing': 120, 'stack/spacingInScreenspace': false })
  if (holder !== scene) appendChild(blocks, scene, holder)
  appendPages(blocks, scene, pages, 0, plan, files)
  return { blocks, scene }
}

const sceneLayouts: Readonly<Partial<Record<DesignPlan['setup'], BlockValues['scene/layout']>>> = {
  'vertical-stack': 'VerticalStack',
  'horizontal-stack': 'HorizontalStack',
  'two-sides': 'HorizontalStack',
  'store-listing': 'HorizontalStack',
}

/** Far enough apart that one page at a time is on the screen. */
const slotWidth = 100_000

/** Adds the pages from one position on. */
export function appendPages(
  blocks: Blocks,
  scene: Block,
  pages: readonly PageLayout[],
  from: number,
  plan: DesignPlan,
  given: SceneFiles,
): void {
  const isFilm = setupFacts[plan.setup].kind === 'film'
  // On paper a film's frame would be coarse: there one sees the picture from which it was made.
  const files = isFilm ? given : { ...given, clips: {} }
  // The stack is found by its type rather than passed in, so pages added later land beside the
  // first ones. Without a stack the scene holds them.
  const holder = childrenOf(blocks, scene).find(({ type }) => type.name === 'stack') ?? scene
  // Zero marks a still design: the conditions below then write no duration.
  const seconds = isFilm ? (plan.seconds ?? usualSeconds) : 0
  for (const [index, planned] of plan.pages.entries()) {
    const layout = pages[index]
    // The index counts from the start of the whole plan, even when earlier pages are skipped,
    // because positions and the stretch of a long recording are worked out from it. A planned page
    // without a layout is left out.
    if (index < from || !layout) continue
    const { name, width, height, ground, backdrop } = layout
    // Without a planned x the third page lies at 2 * 100,000 = 200,000, while one with a backdrop
    // starts at 0.
    const { purpose, dpi, x = backdrop ? 0 : index * slotWidth, y = 0, device = 'Phone' } = planned
    const isPlaced = holder === scene
    const page = make(blocks, 'page', {
      name,
      width,
      height,
      clipped: true,
      metadata: {
        role: 'paper',
        'brisel.pagePurpose': purpose,
        ...(plan.setup === 'store-listing' && { 'brisel.deviceVariant': device, 'brisel.mockup': 'dark' }),
        ...(plan.shirt && backdrop && { shirtColor: plan.shirt }),
      },
      ...(isPlaced && { x, y }),
      ...(seconds && { 'playback/duration': seconds }),
    })
    appendChild(blocks, holder, page)
    // In the photo editor the page is the picture, and nothing lies on it.
    const photo = plan.setup === 'photo-editor' ? layout.blocks.find((block) => block.kind === 'picture') : undefined
    const fill = photo
      ? pictureFill(blocks, photo, files)
      : make(blocks, 'fill/color', { 'fill/color/value': color(ground) })
    attach(blocks, page, 'fill', fill)
    takeEffects(blocks, page, scene, plan.effects)
    layGarment(blocks, scene, page, layout, index, files)
    // A page that is itself the picture gets no clips, further blocks or sounds.
    if (photo) continue
    // Without a dpi this is falsy and the blocks keep the places the layout gave them. Clips do
    // not go through overTheEdge in either case.
    const beyond = dpi && bleedAt(dpi)
    // Clips are handed over together with their times, and the loop below passes over them so that
    // none is made twice.
    const clips = layout.blocks.flatMap((clip) =>
      isClip(clip) ? [[makeBlock(blocks, clip, files), clip.time] as const] : [],
    )
    if (clips.length > 0) addClips(blocks, page, clips)
    for (const placed of layout.blocks) {
      if (isClip(placed)) continue
      const block = beyond ? overTheEdge(placed, layout, beyond) : placed
      const made = addBlock(blocks, page, block, seconds, files)
      takeEffects(blocks, made, scene, plan.effects)
      if (block.kind === 'text' && block.caption) writeCaption(blocks, scene, made, block.caption, plan.texts.language)
    }
    for (const sound of plan.sounds ?? []) addSound(blocks, page, sound, seconds, files.recordings, index)
  }
}

function addBlock(blocks: Blocks, page: Block, block: LayoutBlock, seconds: number, files: SceneFiles): Block {
  const made = makeBlock(blocks, block, files)
  // A block with a time of its own is left to showWithPicture. The others last as long as the
  // page, or get no duration when seconds is 0.
  if (block.time) showWithPicture(blocks, made, block.time, seconds)
  else if (seconds) blocks.write(made, 'playback/duration', seconds)
  appendChild(blocks, page, made)
  return made
}

export const soundNames = { music: 'Music', speech: 'Voice', sound: 'Sound' } as const

/** Lets something be heard from a page's beginning to its end. */
function addSound(
  blocks: Blocks,
  page: Block,
  sound: Sound,
  seconds: number,
  recordings: SceneFiles['recordings'],
  index: number,
): void {
  const recording = recordings?.[recordingName(sound, index)]
  if (!recording) return
  const { file, ownSeconds } = recording
  // The person's own goes on from page to page, and ends with its last word.
  const from = ownSeconds ? index * seconds : 0
  // With pages of 6 seconds and an own recording of 15, the first three pages play from 0, 6 and
  // 12 for 6, 6 and 3 seconds. A fourth would get 15 - 18 = -3, and so no block.
  const length = ownSeconds ? Math.min(seconds, ownSeconds - from) : seconds
  if (length <= 0) return
  const audio = make(blocks, 'audio', {
    name: soundNames[sound],
    'audio/fileURI': workspaceFile(file),
    'playback/duration': length,
    ...(ownSeconds && { trimOffset: from, trimLength: length }),
    scopes: editable,
  })
  appendChild(blocks, page, audio)
}

const editable = { 'lifecycle/destroy': true }

/**
 * Leaves the block without a page: clips are placed by addClips, the rest by addBlock.
 */
function makeBlock(blocks: Blocks, block: LayoutBlock, files: SceneFiles): Block {
  if (block.kind === 'text') return makeText(blocks, block, files)
  const { name, x, y, width, height } = block
  const graphic = make(blocks, 'graphic', {
    name,
    x,
    y,
    width,
    height,
    scopes: editable,
    metadata: block.kind === 'shape' ? { role: 'accent' } : {},
    ...(block.kind === 'picture' && block.isWhole && { contentFillMode: 'Contain' }),
  })
  attach(blocks, graphic, 'shape', makeShape(blocks, block))
  attach(blocks, graphic, 'fill', block.kind === 'shape' ? colorFill(blocks, block) : pictureFill(blocks, block, files))
  return graphic
}

const colorFill = (blocks: Blocks, block: ShapeBlock) =>
  make(blocks, 'fill/color', { 'fill/color/value': color(block.color) })

/** Without an account there are no pictures: their places are kept, as in the pages' own pictures. */
function pictureFill(blocks: Blocks, { picture, file: own }: PictureBlock, { pictures, clips }: SceneFiles): Block {
  // A picture's own file goes first. Otherwise its number wraps round the list: with 3 pictures,
  // number 4 shows the one at index 1. An empty list gives NaN as the index, so no file is found
  // and the grey fill below keeps the place.
  const file = own ?? pictures[picture % pictures.length]
  // Clips are keyed by the file of the still picture, so the same block becomes a video in a film
  // and an image where appendPages has emptied the clips.
  const clip = file && clips?.[file]
  if (clip) return make(blocks, 'fill/video', { 'fill/video/fileURI': workspaceFile(clip.file), muted: !clip.isHeard })
  return file
    ? make(blocks, 'fill/image', { 'fill/image/imageFileURI': workspaceFile(file) })
    : make(blocks, 'fill/color', { 'fill/color/value': rgba(0.53, 0.53, 0.53, 0.27) })
}

function makeShape(blocks: Blocks, block: ShapeBlock | PictureBlock): Block {
  if (block.kind === 'picture' && block.shape === 'circle') return make(blocks, 'shape/ellipse')
  // An arch is rounded at its top corners only, by half its width: 200 for a picture 400 wide. A
  // shape has its radius at all four corners, and other pictures stay square.
  const round = block.kind === 'shape' ? block.radius : block.shape === 'arch' ? block.width / 2 : 0
  const foot = block.kind === 'shape' ? round : 0
  return make(blocks, 'shape/rect', {
    'shape/rect/cornerRadiusTL': round,
    'shape/rect/cornerRadiusTR': round,
    'shape/rect/cornerRadiusBL': foot,
    'shape/rect/cornerRadiusBR': foot,
  })
}

const alignments = { left: 'Left', center: 'Center', right: 'Right' } as const

function makeText(blocks: Blocks, block: TextBlock, { fontOf }: SceneFiles): Block {
  const { name, lines, face, size, lineHeight, align, x, width, caption, ground } = block
  // One lookup feeds the typeface name, the file address and the font below, so the three belong
  // together.
  const font = fontOf(face)
  return make(blocks, 'text', {
    name,
    x,
    // A colour behind letters is as wide as they are.
    ...(ground ? groundValues(ground) : { width, widthMode: 'Absolute' }),
    ...heightOf(block),
    'text/text': lines.join('\n'),
    'text/typeface': font.typeface.name,
    'text/fontFileUri': font.uri,
    textFont: font,
    'text/fontSize': size,
    'text/lineHeight': lineHeight,
    'text/letterSpacing': face.tracking ?? 0,
    'text/case': editorCases[face.case ?? 'none'],
    'text/horizontalAlignment': alignments[align],
    'fill/solid/color': color(block.color),
    metadata: { role: 'ink', ...(caption && captionKey(name)) },
    scopes: { ...editable, 'text/edit': true },
  })
}

/**
 * Gives no width, as the Auto mode leaves that to the letters. The one padding goes to all four
 * sides.
 */
const groundValues = ({ color: hex, padding }: NonNullable<TextBlock['ground']>): Values => ({
  widthMode: 'Auto',
  'backgroundColor/enabled': true,
  'backgroundColor/color': color(hex),
  ...Object.fromEntries(['Top', 'Right', 'Bottom', 'Left'].map((side) => [`backgroundColor/padding${side}`, padding])),
})

function heightOf({ lines, face, size, lineHeight, y, room }: TextBlock): Values {
  // The layout measures from the capitals, a text frame from the top of its line.
  const top = y + capHeight(face, size) - firstBaseline(face, size, lineHeight)
  // Without room the frame is as high as its lines need. With room the height is fixed and the
  // letters may shrink to fit, from size down to a third of it.
  if (!room) return { y: top, heightMode: 'Auto' }
  // At size 60, line height 1.2 and room for 3 lines, a line is 72 and the frame 217 high. If only
  // 2 lines stand in it, the frame starts 72 higher, and the alignment to the bottom brings them
  // back to where the layout put them, but for the 1 added against rounding.
  const line = size * lineHeight
  return {
    y: room.isStanding ? top - (room.lines - lines.length) * line : top,
    heightMode: 'Absolute',
    // Rounding must not make the letters smaller.
    height: room.lines * line + 1,
    'text/verticalAlignment': room.isStanding ? 'Bottom' : 'Top',
    'text/automaticFontSizeEnabled': true,
    'text/minAutomaticFontSize': size / 3,
    'text/maxAutomaticFontSize': size,
  }
}
