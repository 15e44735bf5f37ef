/*
 * Holds the fixed list of models that the gateway offers, each with its price, its input schema
 * and the way its answer is made. A request finds its model by id through `modelOf`, and `makes`
 * then tells whether the answer is text, written by the model's own function, or a file from one
 * of the makers. `listModels` gives the same list grouped by capability, in an order that follows
 * the list, so moving an entry can change what callers see.
 */
import { GenerationFailure } from '../GenerationFailure'
import type { ModelInput } from '../requests'
import { voices } from '../speech'
import { answerMessages } from '../text'
import { choice, format, formatOrSize, givenPictures, inputOf, type ModelSchema, prompt } from './inputs'

interface ModelFacts {
  readonly id: string
  readonly name: string
  /**
   * `listModels` groups by this text, so a new or misspelt value opens a group of its own.
   */
  readonly capability: string
  /** What one generation costs. */
  readonly credits: number
  /**
   * A property can be listed without having a control: the film from a picture has
   * `first_frame_url`, but its order names only `prompt`, `image_urls` and `duration`.
   */
  readonly input: ModelSchema
}

/**
 * Checking `makes` against `text` narrows the type, so that `write` and `maker` can't be mixed up
 * or both be left out.
 */
export type Model = ModelFacts &
  (
    | { readonly makes: 'text'; readonly write: (input: ModelInput) => string }
    | {
        readonly makes: 'image' | 'video' | 'audio'
        /**
         * A name instead of a function, because makers run in workers, and functions can't be sent
         * there. Each name has to be a key of `makers`.
         */
        readonly maker: 'makePicture' | 'makeFilm' | 'speak'
      }
  )

/**
 * `makeFilm` reads the number at the beginning, so `6s` becomes 6, and holds it between 1 and 8. A
 * choice of `10s` would therefore still give eight seconds unless that limit grows too.
 */
const duration = choice('Duration', { '4s': '4 seconds', '6s': '6 seconds', '8s': '8 seconds' }, '4s')

/** In the order in which they are offered. */
const models: readonly Model[] = [
  {
    id: 'anthropic/claude-sonnet-4.6',
    name: 'Claude Sonnet 4.6',
    capability: 'text2text',
    credits: 1,
    input: inputOf({ messages: { title: 'Messages', type: 'array', items: { type: 'object' } } }, ['messages']),
    makes: 'text',
    write: answerMessages,
  },
  {
    id: 'google/nano-banana-2',
    name: 'Nano Banana 2',
    capability: 'text2image',
    credits: 4,
    input: inputOf({ prompt, format: formatOrSize }),
    makes: 'image',
    maker: 'makePicture',
  },
  {
    id: 'brisel/sketch-1',
    name: 'Brisel Sketch',
    capability: 'text2image',
    credits: 4,
    input: inputOf({
      prompt,
      format,
      detail: { title: 'Detail', type: 'integer', minimum: 1, maximum: 10, default: 6 },
      seed: { title: 'Seed', type: 'integer', default: 0 },
    }),
    makes: 'image',
    maker: 'makePicture',
  },
  {
    id: 'google/nano-banana-2-edit',
    name: 'Nano Banana 2 Edit',
    capability: 'image2image',
    credits: 4,
    input: inputOf({ prompt, image_urls: givenPictures(3) }, ['prompt', 'image_urls']),
    makes: 'image',
    maker: 'makePicture',
  },
  {
    id: 'google/veo-3.1-fast',
    name: 'Veo 3.1 Fast',
    capability: 'text2video',
    credits: 40,
    input: inputOf({
      prompt,
      aspect_ratio: choice(
        'Aspect Ratio',
        {
          '16:9': 'Widescreen (16:9)',
          '9:16': 'Vertical (9:16)',
          '1:1': 'Square (1:1)',
          '4:3': 'Landscape (4:3)',
          '3:4': 'Portrait (3:4)',
          '21:9': 'Cinema (21:9)',
          '9:21': 'Tall (9:21)',
        },
        '16:9',
      ),
      duration,
      generate_audio: { title: 'Generate Audio', type: 'boolean', default: false },
      motion: { title: 'Motion', type: 'number', minimum: 0, maximum: 1, default: 0.5, 'x-zelvan-step': 0.05 },
    }),
    makes: 'video',
    maker: 'makeFilm',
  },
  {
    // Named unlike the one before, since a provider's id is that of its model.
    id: 'google/veo-3.1-fast-image',
    name: 'Veo 3.1 Fast from a picture',
    capability: 'image2video',
    credits: 40,
    input: inputOf(
      {
        prompt,
        image_urls: givenPictures(1),
        duration,
        first_frame_url: { title: 'First frame', type: 'string' },
        last_frame_url: { title: 'Last frame', type: 'string' },
      },
      ['image_urls'],
      ['prompt', 'image_urls', 'duration'],
    ),
    makes: 'video',
    maker: 'makeFilm',
  },
  {
    id: 'elevenlabs/eleven-v3-tts',
    name: 'Eleven v3',
    capability: 'text2speech',
    credits: 6,
    input: inputOf({
      prompt,
      voice: choice('Voice', voices, 'robin'),
      speed: { title: 'Speed', type: 'number', minimum: 0.5, maximum: 2, default: 1 },
    }),
    makes: 'audio',
    maker: 'speak',
  },
]

/**
 * The id has to match exactly. An unknown one throws instead of giving undefined, so callers can
 * use the result without checking it.
 */
export function modelOf(id: string): Model {
  const model = models.find((model) => model.id === id)
  if (!model) throw new GenerationFailure('model_not_found', `There is no model ${JSON.stringify(id)}.`)
  return model
}

/** The ids of the models by what they can do. */
export function listModels(): Readonly<Record<string, readonly { readonly id: string }[]>> {
  // A set keeps the order in which values first occur and drops repeated ones: seven models give
  // six capabilities, and `text2image` holds both `google/nano-banana-2` and `brisel/sketch-1`, in
  // that order.
  const capabilities = [...new Set(models.map(({ capability }) => capability))]
  return Object.fromEntries(
    capabilities.map((name) => [
      name,
      models.filter(({ capability }) => capability === name).map(({ id }) => ({ id })),
    ]),
  )
}
