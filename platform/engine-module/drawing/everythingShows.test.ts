/*
 * Tests that changing a property changes pixels, for the properties that block types declare and
 * for the fields set through methods. The scenes build small designs that bring out one type each;
 * valuesFor picks differing values, shows writes them in turn, and look draws the page at two
 * moments as one comparable string. Names that make no difference in any scene of their type are
 * left over and fail the test, unless withoutPicture excuses them. The helpers share one engine
 * and the variable page, which must be set before a scene is built.
 */
import { readFile } from 'node:fs/promises'
import { createRequire } from 'node:module'
import type { BlockId, NativeColor } from 'editor-kit/module'
import { beforeAll, expect, test } from 'vitest'
import type { Block } from '../document'
import type { Engine } from '../Engine'
import { engineOf } from '../parts'
import {
  animationKinds,
  builtInFontUri,
  type Field,
  type FieldName,
  fields,
  properties,
  rgba,
  transitionKinds,
} from '../schema'
import { blurKinds, effectKinds, fillKinds } from '../schema/partFields'
import { type PlainEngine, startEngine } from '../testing/startEngine'
import { drawReadyPicture } from './drawReadyPicture'
import { pictureBox } from './pictureBox'
import { readPixels } from './readPixels'

/** What can be set and shows in no picture, and why. Names that end with a slash stand for all that begin like them. */
const withoutPicture: Readonly<Record<string, string>> = {
  'what something is called, and notes of callers':
    'name kind metadata text/typeface textFont fill/image/externalReference importedImage scene/pageFormatId effect/lut_filter/filterId markers',
  'what a person may do with it':
    'scopes selectionEnabled highlightingEnabled transformLocked cropAspectRatioLocked exclusionArea/constrains placeholderEnabled placeholderBehaviorEnabled',
  'drawn over the design, on the canvas alone':
    'page/titleTemplate page/guides/ page/safetyEnabled page/safetyInset/ placeholderControlsOverlayEnabled placeholderControlsButtonEnabled selection state',
  'where pages lie on the canvas, and who looks at them': 'stack/ camera/ zoomLevel scene/',
  'in which numbers lengths are told': 'designUnit fontSizeUnit angleUnit',
  'heard, or moved on by a clock':
    'playbackTime audio/fileURI soundTrack muted volume fadeIn fadeOut playing looping soloPlaybackEnabled durationSource',
  'films, which cannot be decoded here': 'fill/video/ trimOffset trimLength',
  'seen until the picture itself has come': 'fill/image/previewFileURI',
  'told to a press': 'fillOverprint strokeOverprint cutoutSpotColors inkShown',
  'other numbers for cropScaleRatio': 'cropScaleX cropScaleY',
  'said of the whole that is drawn here': 'page:includedInExport',
  'kept for callers': 'effectSource transformParent playback/timeRemapEnabled',
  'what belongs to what':
    'parent children host fill shape blur effects inAnimation loopAnimation outAnimation transition lineOrigin variables variableBindings spotColors',
}
/**
 * The keys above are reasons for the reader and take no part in the check; just the names count.
 */
const unseen = Object.values(withoutPicture).join(' ').split(' ')
/**
 * An entry with a colon holds for one type: 'page:includedInExport' excuses the name for pages and
 * leaves it to be tested elsewhere. Methods are looked up without a type, so such an entry does
 * not match them.
 */
const isUnseen = (name: string, type = '') =>
  unseen.some((other) => (other.endsWith('/') ? name.startsWith(other) : [name, `${type}:${name}`].includes(other)))

let run: PlainEngine
let engine: Engine
/**
 * Replaced before each scene is built. The helpers read it when they are called, so new blocks
 * land on the current page.
 */
let page: BlockId
let photos: readonly [string, string]
let font: string
// Runs after the whole module has been evaluated, so red and blue can be used although they are
// declared further down. The engine has to come first, because photo draws with its kit.
beforeAll(async () => {
  const started = await startEngine()
  run = started.run
  engine = engineOf(started.native) as Engine
  photos = [photo(red), photo(blue)]
  font = run.createBuffer()
  const file = createRequire(import.meta.url).resolve('@fontsource/dm-sans/files/dm-sans-latin-400-normal.woff2')
  run.setBufferData(font, 0, await readFile(file))
})

const [red, lime, blue] = [rgba(0.9, 0.1, 0.1), rgba(0.5, 1, 0.2), rgba(0.1, 0.3, 1)]
/**
 * Spreads the colours evenly from 0 to 1: four of them stand at 0, 1/3, 2/3 and 1. It takes at
 * least two, as a single one would divide 0 by 0.
 */
const stops = (...all: readonly NativeColor[]) => all.map((color, index) => ({ color, stop: index / (all.length - 1) }))
const zigzag = 'M0 0L60 90L100 20'

/**
 * Drawn on 30 × 15 units of 8 pixels each. The two circles differ in size, colour and place, so
 * that flipping, shifting or cropping the photo changes pixels.
 */
function photo({ components: { x, y, z } }: NativeColor): string {
  const { kit } = engine
  const surface = kit.MakeSurface(240, 120)!
  surface.getCanvas().scale(8, 8)
  surface.getCanvas().clear(kit.Color4f(x, y, z, 1))
  const paint = new kit.Paint()
  paint.setColor(kit.WHITE)
  surface.getCanvas().drawCircle(5, 5, 4, paint)
  paint.setColor(kit.Color4f(0.5, 1, 0.2, 1))
  surface.getCanvas().drawCircle(20, 8, 6, paint)
  return `data:image/png;base64,${Buffer.from(surface.makeImageSnapshot().encodeToBytes()!).toString('base64')}`
}

/**
 * The default parent is evaluated at each call, so it is the page of the scene being built. The
 * fill runs through four colours, which makes a shift or flip of the block visible.
 */
function graphic(shape = 'rect', parent = page): BlockId {
  const block = run.create('graphic')
  run.appendChild(parent, block)
  const fill = run.createFill('gradient/linear')
  run.setGradientColorStops(fill, 'fill/gradient/colors', stops(red, lime, rgba(1, 1, 1), blue))
  run.setFloat(fill, 'fill/gradient/linear/endPointX', 1)
  run.setFill(block, fill)
  run.setShape(block, run.createShape(shape))
  run.setSize(block, 28, 24, undefined, false)
  return block
}

/** Stands between two others, with everything on that has properties of its own. */
function dressed(make: () => BlockId): BlockId {
  graphic()
  const block = make()
  run.setPositionX(block, 12)
  run.setPositionY(block, 9)
  run.setStrokeEnabled(block, true)
  run.setStrokeWidth(block, 3)
  run.setStrokeColor(block, rgba(0, 0, 0, 0.5))
  run.setDropShadowEnabled(block, true)
  run.setDropShadowColor(block, blue)
  // Added last, after the first neighbour and the block itself. A block 28 wide at 12 reaches to
  // 40, so this one at 32 overlaps it by 8 units, and what the block does at its edges meets
  // something.
  run.setPositionX(graphic(), 32)
  return block
}

const text = (type: string, change = (_block: BlockId) => {}) =>
  dressed(() => {
    const block = run.create(type)
    run.appendChild(page, block)
    run.replaceText(block, 'Ab cde\nfgh Ij', -1, -1)
    run.setTextFontSize(block, 10, -1, -1)
    run.setSize(block, 34, 30, undefined, false)
    run.setBackgroundColorEnabled(block, true)
    run.setBackgroundColorRGBA(block, 1, 0.9, 0.6, 1)
    // Comes last, so that a scene can override what is set above, such as the size.
    change(block)
    return block
  })

/**
 * The scenes ask for 2 to 8 and for 30 to 60, one range wholly below and one wholly above the font
 * size of 10 that text sets.
 */
const fitted = (least: number, most: number) => (block: BlockId) => {
  run.setBool(block, 'text/automaticFontSizeEnabled', true)
  run.setFloat(block, 'text/minAutomaticFontSize', least)
  run.setFloat(block, 'text/maxAutomaticFontSize', most)
}

/**
 * An empty list gives a solid stroke, so the two scenes show the line both with and without
 * dashes.
 */
function line(dashes: readonly number[]): BlockId {
  const block = dressed(() => graphic('vector_path'))
  run.setString(run.getShape(block), 'shape/vector_path/path', zigzag)
  run.setStrokeDashArray(block, [...dashes])
  return block
}

/**
 * The photo is twice as wide as high. Covering 20 × 24 it becomes 48 × 24 and loses 28 units at
 * the sides; covering 60 × 24 it becomes 60 × 30 and loses 6 in height. The two widths thus bring
 * out cropping in either direction.
 */
function picture(width: number, fillMode: 'Crop' | 'Cover'): BlockId {
  const block = dressed(graphic)
  run.setSize(block, width, 24, undefined, false)
  run.setFill(block, run.createFill('image'))
  run.setString(run.getFill(block), 'fill/image/imageFileURI', photos[0])
  run.setContentFillMode(block, fillMode)
  if (fillMode === 'Crop') run.setCropScaleRatio(block, 1.5)
  run.setBlur(block, run.createBlur('uniform'))
  return block
}

/**
 * Building is put off into a function because neither the engine nor the page exists when the list
 * of scenes is made.
 */
type Scene = readonly [type: string, build: () => BlockId]

/** A part of a block that stands alone. */
const part = (type: string, make: () => BlockId, attach: (host: BlockId, part: BlockId) => void): Scene => [
  type,
  () => {
    // The part is made before its host and is what gets returned, so the properties put to the
    // test are the part's and not the host's.
    const made = make()
    attach(graphic(), made)
    return made
  },
]

/** What can show the properties of each type. One that shows in any of them is seen. */
const scenes: readonly Scene[] = [
  [
    'page',
    () => {
      run.setFill(page, run.createFill('gradient/radial'))
      run.setStrokeEnabled(page, true)
      run.setStrokeColor(page, red)
      run.setBool(page, 'page/marginEnabled', true)
      for (const side of ['top', 'left', 'right', 'bottom']) run.setFloat(page, `page/margin/${side}`, 3)
      run.setPositionX(graphic(), 40)
      // Ends between the two moments that look draws, 0.3 and 1.1, so the page's timing has
      // something to act on.
      run.setDuration(graphic(), 1)
      return page
    },
  ],
  ['page', () => page],
  ['graphic', () => dressed(graphic)],
  [
    'graphic',
    () => {
      const block = dressed(graphic)
      run.setFill(block, run.createFill('color'))
      // At 60 × 40 the star juts out of its parent of 28 × 24, so it matters whether the parent
      // cuts it off.
      run.setSize(graphic('star', block), 60, 40, undefined, false)
      return block
    },
  ],
  ['graphic', () => line([4, 5])],
  ['graphic', () => line([])],
  ['graphic', () => picture(20, 'Crop')],
  ['graphic', () => picture(20, 'Cover')],
  ['graphic', () => picture(60, 'Cover')],
  [
    'graphic',
    () => {
      const block = dressed(graphic)
      run.setMatte(block, graphic('star'), 'Alpha')
      return block
    },
  ],
  ...['text', 'caption'].flatMap((type): readonly Scene[] => [
    [type, () => text(type)],
    [type, () => text(type, fitted(2, 8))],
    [type, () => text(type, fitted(30, 60))],
    [type, () => text(type, (block) => run.setSize(block, 34, 16, undefined, false))],
    [type, () => text(type, (block) => run.setTextOnPath(block, zigzag))],
  ]),
  [
    'group',
    () => {
      const [one, other] = [graphic(), dressed(graphic)]
      run.setBlendMode(other, 'Multiply')
      // Starting half a second late makes the group's timing matter, as one of the moments drawn
      // comes before that and one after.
      run.setTimeOffset(other, 0.5)
      const group = run.group([one, other])
      engine.properties.write(engine.blocks.need(group), 'playbackSpeed', 2)
      run.setBool(group, 'group/composition', true)
      return group
    },
  ],
  [
    'track',
    () => {
      const track = run.create('track')
      run.appendChild(page, track)
      // Switched off before the clips come in, so that they keep their own offsets until valuesFor
      // has the property tried as true.
      run.setBool(track, 'track/automaticallyManageBlockOffsets', false)
      for (const shape of ['rect', 'star']) run.setDuration(graphic(shape, track), 1)
      return track
    },
  ],
  [
    'cutout',
    () => {
      const block = run.createCutoutFromPath(zigzag)
      run.appendChild(page, block)
      return block
    },
  ],
  [
    'exclusionArea',
    () => {
      const area = run.create('exclusionArea')
      run.appendChild(page, area)
      // Without this the area's painter returns early in a picture, and nothing of the area could
      // show.
      run.setBool(area, 'exclusionArea/punchOut', true)
      return area
    },
  ],
  ...Object.keys(fillKinds).map((kind) =>
    part(
      `fill/${kind}`,
      () => run.createFill(kind),
      (host, fill) => run.setFill(host, fill),
    ),
  ),
  ...['rect', 'star', 'polygon', 'vector_path', 'compound'].map((kind) =>
    part(
      `shape/${kind}`,
      () => run.createShape(kind),
      (host, shape) => {
        run.setShape(host, shape)
        if (kind === 'vector_path') run.setString(shape, 'shape/vector_path/path', zigzag)
      },
    ),
  ),
  ...Object.keys(effectKinds).map((kind) =>
    part(
      `effect/${kind}`,
      () => run.createEffect(kind),
      (host, effect) => {
        run.appendEffect(host, effect)
        // An effect needs colours and shapes to work on, so the photo replaces the gradient.
        run.setFill(host, run.createFill('image'))
        run.setString(run.getFill(host), 'fill/image/imageFileURI', photos[0])
        if (kind === 'lut_filter') run.setString(effect, 'effect/lut_filter/lutFileURI', photos[0])
      },
    ),
  ),
  ...Object.keys(blurKinds).map((kind) =>
    part(
      `blur/${kind}`,
      () => run.createBlur(kind),
      (host, blur) => {
        run.setBlur(host, blur)
        if (kind === 'linear' || kind === 'mirrored') run.setFloat(blur, `blur/${kind}/y2`, 0.9)
      },
    ),
  ),
  ...animationKinds.map((kind) =>
    part(
      `animation/${kind}`,
      () => run.createAnimation(kind),
      (host, animation) => {
        // A loop goes into a slot of its own. Animations of text get a new text block to work on,
        // and the graphic made as host merely stands by on the page.
        if (kind.endsWith('_loop')) run.setLoopAnimation(host, animation)
        else run.setInAnimation(kind.endsWith('_text') ? text('text') : host, animation)
      },
    ),
  ),
  ...transitionKinds
    .filter((kind) => kind !== 'none')
    .map(
      (kind): Scene => [
        `transition/${kind}`,
        () => {
          const track = run.create('track')
          run.appendChild(page, track)
          const transition = run.createTransition(kind)
          const clips = ['rect', 'star'].map((shape) => graphic(shape, track))
          // With 1.5 seconds for each clip, the later moment of 1.1 falls near the end of the
          // first, where it passes into the second.
          for (const clip of clips) run.setDuration(clip, 1.5)
          // A plain colour sets the second clip apart from the first by more than its shape.
          run.setFill(clips[1]!, run.createFill('color'))
          run.setTransition(clips[0]!, transition)
          return transition
        },
      ],
    ),
]

/** Each of them looks otherwise. */
const special: Partial<Record<FieldName, (block: Block) => readonly unknown[]>> = {
  'text/text': () => ['One', 'Another'],
  // A page without a length shows everything that it has.
  'playback/duration': ({ type }) => (type.name === 'page' ? [2, 0] : [2, 0.7]),
  'text/fontFileUri': () => [builtInFontUri, font],
  'fill/image/imageFileURI': () => photos,
  'fill/image/sourceSet': () => photos.map((uri) => [{ uri, width: 30, height: 15 }]),
  'effect/lut_filter/lutFileURI': () => photos,
  'shape/vector_path/path': () => ['M0 0L100 0L50 100Z', zigzag],
  cutoutPath: () => ['M0 0L100 0L50 100Z', zigzag],
  'fill/gradient/colors': () => [stops(red, blue), stops(lime, red)],
  // Seven looks, and shows asks for seven different pictures: it is not enough that superscript
  // differs from the plain text, it must differ from subscript too.
  textLook: () => [
    {},
    { scriptStyle: 'Superscript' },
    { scriptStyle: 'Subscript' },
    { kerning: 0.3 },
    { baselineShift: 0.3 },
    { decoration: { lines: ['Underline'] } },
    { backgroundColor: lime },
  ],
  textRuns: () => [[], [{ length: 2, look: { fontSize: 14 } }], [{ length: 2, look: { color: red } }]],
  textParagraphs: () => [[], [{ listStyle: 'Ordered' }], [{ lineHeight: 2 }], [{ alignment: 'Right' }]],
  textOnPath: () => [null, zigzag],
  strokeDashArray: () => [
    [2, 2],
    [6, 3],
  ],
  // These values are blocks themselves, which is why the table holds functions: they are made when
  // a property's turn comes.
  strokeFill: () => [run.createFill('color'), run.createFill('gradient/conical')],
  subshapes: () => [[run.createShape('star')], [run.createShape('ellipse')]],
  // Both are on the page before the first picture is drawn, since shows fetches its values once
  // beforehand. The pictures therefore differ by the choice of matte and not by an added block.
  matteSource: () => [graphic('star'), graphic('ellipse')],
  // A single point at time 0 for each value: once fully opaque, once invisible.
  keyframes: () =>
    [1, 0].map((value) => ({
      opacity: { mode: 'Absolute', points: [{ time: 0, value: { type: 'Float', value } }] },
    })),
}

/** Two values that are clearly not the same, or more. */
function valuesFor(block: Block, name: FieldName): readonly unknown[] {
  // Special values win over those derived from the type. Fields with options get the first two and
  // the last, which may coincide, as repeated pictures do no harm there.
  const { options, scaled, type }: Field = fields[name]
  if (special[name]) return special[name](block)
  if (type === 'Bool') return [false, true]
  if (options) return [options[0], options[1], options.at(-1)]
  if (type === 'Color') return [red, lime]
  const number = block.written[name] as number
  // Starts from what the block has: 5 becomes 3, and 1 becomes 2, because half of it would round
  // back to 1.
  if (type === 'Int') return [number, number === 1 ? 2 : Math.round(number / 2)]
  // Zero cannot be shrunk, so it is set against 5 for scaled fields and 0.4 for others; a width of
  // 10 is set against 4.
  return number === 0 ? [0, scaled ? 5 : 0.4] : [number, number * 0.4]
}

/** At two moments, with all that moves. */
async function look(fineness: number): Promise<string> {
  // drawReadyPicture makes no call for this, unlike contentReady, so a property that was just
  // written has to be laid out here.
  engine.frame.layOut()
  const root = engine.blocks.need(page)
  const box = pictureBox(engine, root)
  const size = { width: box.width * fineness, height: box.height * fineness }
  const images = [0.3, 1.1].map(async (time) => {
    const image = await drawReadyPicture(engine, root, box, { size }, { root, time, isMoving: true })
    // Latin-1 turns each byte into one character, so equal strings mean equal pixels, without any
    // tolerance.
    const pixels = Buffer.from(readPixels(engine.kit, image)).toString('latin1')
    image.delete()
    return pixels
  })
  return (await Promise.all(images)).join()
}

/**
 * Tells whether the property makes a visible difference on this block. A fineness of 10 draws ten
 * pixels for each design unit, which costs a hundred times as many pixels and is kept for effects
 * that failed at 1.
 */
async function shows(block: Block, name: FieldName, fineness = 1): Promise<boolean> {
  const before = block.written[name]
  // Equal pictures fall together, so the size of the set is the number of looks that can be told
  // apart.
  const looks = new Set<string>()
  const values = valuesFor(block, name)
  for (const value of values) {
    engine.properties.show(block, name, value)
    looks.add(await look(fineness))
  }
  // Put back before anything is returned or tried again: the next property must start from the
  // same block, and the finer round reads this value anew.
  engine.properties.show(block, name, before)
  // Ordinary fields need two different pictures however many values were tried; special ones need
  // a different picture for each value.
  if (looks.size >= (special[name] ? values.length : 2)) return true
  // Some effects draw lines that are finer than these pixels.
  return block.type.group === 'effect' && fineness === 1 && shows(block, name, 10)
}

test('whatever can be set of a block shows in its picture, or is known to have none', async () => {
  /** What has methods and no path is set wherever something stands in a design, until it shows. */
  const methods = new Set(
    (Object.keys(fields) as FieldName[]).filter((name) => !Object.hasOwn(properties, name) && !isUnseen(name)),
  )
  const left: string[] = []
  // Several scenes may share a type, so the set takes each type once and the loop below goes
  // through its scenes.
  for (const type of new Set(scenes.map(([type]) => type))) {
    let names: readonly FieldName[] | undefined
    for (const [, build] of scenes.filter(([other]) => other === type)) {
      // A fresh page for each scene keeps leftovers of the one before out of the picture.
      page = run.create('page')
      run.appendChild(run.createScene('Free'), page)
      run.setSize(page, 48, 48, undefined, false)
      run.setDuration(page, 2)
      const block = engine.blocks.need(build())
      // Filled by the first scene of a type; the later ones try just the names that have not shown
      // yet.
      names ??= block.type.properties.filter((name) => !isUnseen(name, type))
      const shown = new Set<FieldName>()
      // One after the other, because the properties are written to the same block and drawn on the
      // same page.
      for (const name of names) if (await shows(block, name)) shown.add(name)
      names = names.filter((name) => !shown.has(name))
      // Methods are tried on blocks of the design group and on two kinds of part. A name is
      // dropped as soon as it shows once, which a Set allows while it is being looped over.
      if (block.type.group === 'design' || type === 'shape/compound' || type === 'effect/posterize')
        for (const name of methods) if (await shows(block, name)) methods.delete(name)
    }
    // The type is put in front so that a failing test names the place, as in "graphic: name".
    left.push(...(names ?? []).map((name) => `${type}: ${name}`))
  }
  // Comparing with an empty list prints the leftovers. A new property therefore needs a scene in
  // which it shows, or an entry in withoutPicture.
  expect([...methods, ...left]).toEqual([])
}, 120_000)
