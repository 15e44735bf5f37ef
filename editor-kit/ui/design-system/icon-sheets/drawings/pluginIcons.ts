/*
 * Draws the icons that plugins bring along, grouped by plugin id and then by icon name. Most own
 * drawings pair an outline that leaves its upper right free with a filled star or a lined plus in
 * that place, while the page formats are worked out from their width and height.
 */
import { circle, clear, type Drawing, library, line, rectangle, solid } from './Drawing'

/** A four-pointed star: the sign of what a model makes. */
function star(x: number, y: number, radius: number): string {
  // The sides curve towards control points near the middle. A factor of 0.5 would make them
  // straight; 0.2 pulls them in and leaves thin points.
  const [r, inner] = [radius, radius * 0.2]
  return (
    `M${x} ${y - r}Q${x + inner} ${y - inner} ${x + r} ${y}Q${x + inner} ${y + inner} ${x} ${y + r}` +
    `Q${x - inner} ${y + inner} ${x - r} ${y}Q${x - inner} ${y - inner} ${x} ${y - r}z`
  )
}

/**
 * Two plugins show this same drawing, so a change reaches both.
 */
const sparkle: Drawing = [line(star(104, 144, 80)), solid(star(200, 64, 48) + star(208, 200, 32))]
/**
 * Shared as well, under a different name in each set.
 */
const variation: Drawing = [library('Images')]

/** Room at the upper right for a sign. */
const open = {
  image: 'M128 48H40a8 8 0 0 0-8 8v144a8 8 0 0 0 8 8h176a8 8 0 0 0 8-8v-72M32 176l56-56 88 88M152 184l24-24 48 40',
  video: 'M120 64H24a8 8 0 0 0-8 8v128a8 8 0 0 0 8 8h144a8 8 0 0 0 8-8v-72M176 168l64-24v64l-64-24',
}
/**
 * Both signs are centred on (192, 64).
 */
const corner = { star: solid(star(192, 64, 52)), plus: line('M192 32v64M160 64h64') }

/** A format as a frame of its shape, with marks in two of its corners. */
function format(width: number, height: number): Drawing {
  // Centres the frame on the grid: 208 by 112 starts at (24, 72).
  const [x, y] = [128 - width / 2, 128 - height / 2]
  // The corners of both marks lie 32 units inside the frame, with legs of 24. For 208 by 112 they
  // are at (56, 104) and (200, 152).
  const marks = `M${x + 32} ${y + 56}v-24h24M${x + width - 32} ${y + height - 56}v24h-24`
  return [line(rectangle(x, y, width, height) + marks)]
}

/** The icon sets that plugins add to the editor, by their ids. */
export const pluginIcons: Readonly<Record<string, Readonly<Record<string, Drawing>>>> = {
  '@zelvan/plugin-ai-generation': {
    Sparkle: sparkle,
    'plugin-ai-generation/image': [line(open.image), corner.star],
    'plugin-ai-generation/video': [line(open.video), corner.star],
    'plugin-ai-generation/audio': [line('M40 128v64M88 96v128M136 136v48M184 144v32'), corner.star],
    ImageAdd: [line(open.image), corner.plus],
    MixingPlate: [library('Palette')],
  },
  '@zelvan/plugin-ai-image-generation': { ImageVariation: variation },
  '@zelvan/plugin-ai-sticker-generation': { StickerVariation: variation },
  '@zelvan/plugin-ai-text-generation': {
    Sparkle: sparkle,
    Language: [library('Translate')],
    Microphone: [library('MicrophoneStage')],
    TextLonger: [line('M40 56h176M40 104h176M40 152h176M40 200h80')],
    TextShorter: [line('M40 104h176M40 152h80')],
    CheckmarkAll: [library('Checks')],
    MagicWand: [library('MagicWand')],
  },
  '@zelvan/plugin/background-removal': {
    'icons/BGRemove': [
      line('M40 104l64-64M40 168L168 40M152 120l64-64M184 152l32-32'),
      clear(`${circle(128, 112, 56)}M40 232a88 88 0 0 1 176 0z`),
      line(`${rectangle(40, 40, 176, 176)}${circle(128, 112, 32)}M64 216a64 64 0 0 1 128 0`),
    ],
  },
  '@zelvan/plugin/formats': {
    'plugin/formats/ratioFree': [line('M40 88V40h48M168 40h48v48M216 168v48h-48M88 216H40v-48')],
    'plugin/formats/ratio4by3': format(208, 160),
    'plugin/formats/ratio16by9': format(208, 112),
    'plugin/formats/ratio1by1': [line(`${rectangle(40, 40, 176, 176)}M80 176l16-16M120 136l16-16M160 96l16-16`)],
    'plugin/formats/ratio9by16': format(112, 208),
    'plugin/formats/ratio3by4': format(160, 208),
  },
}
