/*
 * Two quick actions that repaint the selected picture in a style picked from a list. `transfer`
 * builds both from a table of styles: the ids become the choices and the keys of their labels, and
 * the prompt found by the chosen id goes to the provider. The table of art styles is written out,
 * while that of the artists is put together from a list of names, verbs and traits.
 */
import { enableForSingleImageBlock } from 'ai-plugins/core'
import { choicesPopover, firstSelected, type QuickActionSpec } from '../../quick-actions'
import { pictureOf } from './selectedPictures'

interface PictureStyle {
  /**
   * Has to be unique within its table: of two alike, the later label would be shown but the
   * earlier prompt sent. It must not be `description` either, since the labels stand beside that
   * text under the same keys.
   */
  readonly id: string
  /**
   * What the person sees in the list. For artists it is also a part of the prompt.
   */
  readonly label: string
  /** What the model is told. */
  readonly prompt: string
}

/**
 * These prompts are whole sentences and are sent as they stand. The choices are handed on in the
 * order of the table.
 */
const artStyleTable: readonly PictureStyle[] = [
  { id: 'water', label: 'Watercolor Painting', prompt: 'Convert to watercolor painting.' },
  { id: 'oil', label: 'Oil Painting', prompt: 'Render in oil painting style.' },
  { id: 'charcoal', label: 'Charcoal Sketch', prompt: 'Transform into a charcoal sketch.' },
  { id: 'pencil', label: 'Pencil Drawing', prompt: 'Apply pencil drawing effect.' },
  { id: 'pastel', label: 'Pastel Artwork', prompt: 'Make it look like a pastel artwork.' },
  { id: 'ink', label: 'Ink Wash', prompt: 'Turn into a classic ink wash painting.' },
  { id: 'stained-glass', label: 'Stained Glass Window', prompt: 'Stylize as a stained glass window.' },
  {
    id: 'japanese',
    label: 'Japanese Woodblock Print',
    prompt: 'Repaint as a traditional Japanese woodblock print.',
  },
]

/** Masters whose work has long belonged to everybody, from the oldest on. */
const artists: readonly (readonly [name: string, order: string, marks: string])[] = [
  ['Sandro Botticelli', 'Render', 'flowing outlines, pale tempera colours and graceful, weightless figures'],
  ['Leonardo da Vinci', 'Render', 'soft smoky transitions, muted earth colours and a hazy blue distance'],
  ['Hieronymus Bosch', 'Transform', 'tiny fantastic creatures, glowing fires and a wide, crowded landscape'],
  ['Rembrandt', 'Render', 'deep brown shadows, warm golden light and thick, visible brushwork'],
  ['Johannes Vermeer', 'Render', 'quiet daylight from a window, ultramarine and lemon yellow, and pearly highlights'],
  ['Katsushika Hokusai', 'Stylize', 'crisp woodblock outlines, flat Prussian blue and bold, curling shapes'],
  ['William Turner', 'Transform', 'swirling mist, blazing yellow light and forms that dissolve into the air'],
  ['Claude Monet', 'Render', 'short broken brushwork, shimmering reflections and coloured shadows'],
  ['Vincent van Gogh', 'Transform', 'thick swirling brushwork, vibrating blues and yellows, and strong contours'],
  ['Georges Seurat', 'Stylize', 'small dots of pure colour, still poses and a calm, balanced composition'],
  ['Paul Cézanne', 'Transform', 'slanting patches of colour, solid simple volumes and a tilted perspective'],
  ['Hilma af Klint', 'Stylize', 'large spirals and circles, soft pastel colours and a symmetrical composition'],
]

/**
 * Makes a style of each artist. Claude Monet gets the id `claude-monet` and the prompt "Render
 * this image in the style of Claude Monet, with short broken brushwork, shimmering reflections and
 * coloured shadows." Only case and spaces are changed in an id, so accents stay, as in
 * `paul-cézanne`.
 */
const artistStyleTable: readonly PictureStyle[] = artists.map(([label, order, marks]) => ({
  id: label.toLowerCase().replaceAll(' ', '-'),
  label,
  prompt: `${order} this image in the style of ${label}, with ${marks}.`,
}))

/**
 * What sets one such action apart from the other; kind, scopes, icon and the way to ask are the
 * same for both.
 */
interface Transfer extends Pick<QuickActionSpec, 'name'> {
  readonly label: string
  readonly description: string
  readonly failure: string
  /**
   * Source of the choices, their labels and the prompts alike, so a style added to the table needs
   * no change elsewhere.
   */
  readonly styles: readonly PictureStyle[]
  /** Under which the provider is given the style. */
  readonly field: 'style' | 'artist'
}

/** Paints the selected picture anew in a style that the person picks. */
const transfer = ({ name, label, description, failure, styles, field }: Transfer): QuickActionSpec => ({
  name,
  kind: 'image',
  enable: enableForSingleImageBlock(),
  scopes: ['fill/change'],
  texts: { label, others: { description, ...Object.fromEntries(styles.map(({ id, label }) => [id, label])) } },
  control: choicesPopover({
    icon: '@zelvan/Appearance',
    failure,
    choices: styles.map(({ id }) => id),
    // The prompt of the style goes under the name in `field`, and there is no `prompt` beside it.
    // Choosing `oil` among the art styles sends "Render in oil painting style." as `style`,
    // together with the picture's address.
    act: async ({ engine, generate }, chosen) =>
      generate({
        // biome-ignore lint/style/noNonNullAssertion: the choices are their ids
        [field]: styles.find(({ id }) => id === chosen)!.prompt,
        uri: await pictureOf(engine, firstSelected(engine)),
      }),
  }),
})

/**
 * The default menu order refers to this name as `zv.zelvan.styleTransfer`, so the two have to
 * change together.
 */
export const styleTransfer = transfer({
  name: 'styleTransfer',
  label: 'Change Art Style',
  description: 'Transform image into different art styles',
  failure: 'Failed to apply style transfer. Please try again.',
  styles: artStyleTable,
  field: 'style',
})

/**
 * The provider gets the whole instruction under `artist`, not just the name of the painter.
 */
export const artistTransfer = transfer({
  name: 'artistTransfer',
  label: 'Painted By',
  description: 'Transform image in the style of famous artists',
  failure: 'Failed to apply artist style. Please try again.',
  styles: artistStyleTable,
  field: 'artist',
})
