/*
 * Builds the table that ties features for replacing, editing text, processing images and cropping
 * to conditions on the selection. Building it only composes functions: the selection is read
 * later, each time a rule runs. Nearly all entries go through single(), so two selected texts
 * switch text editing off just as an empty selection does.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { ConfiguredRules, ImageOption } from './FeatureConfiguration'
import { type FeatureRules, hasMediaFill, is, isSticker, not, single, supports } from './selectionRules'

/** What a block shows and can show instead: texts, pictures and their treatment. */
export function contentFeatures(
  rules: ConfiguredRules,
  isVectorEditEnabled: (engine: TrelvoEngine) => boolean,
): FeatureRules {
  // This is a finished rule for an engine, whereas isTextOrCaption below is still a test of one
  // block and has to be wrapped in single().
  const isText = single(is('text'))
  const isTextOrCaption = is('text', 'caption')
  // Both tests are spread into single(), so the page option and the graphic option must each let
  // the block through.
  const allowsImageOption = (option: ImageOption) => [rules.allows('page', option), rules.allows('graphic', option)]
  const imageProcessing = (option: ImageOption) => single(not(isSticker), hasMediaFill, ...allowsImageOption(option))
  return [
    [single(not(isSticker)), 'replace'],
    [single(not(isSticker), hasMediaFill), 'replace.fill'],
    [single(not(isSticker), supports('Shape')), 'replace.shape'],
    [single(is('audio')), 'replace.audio'],

    [isText, 'text.edit', 'text.list', 'text.list.unordered', 'text.list.ordered'],
    [isText, 'text.path', 'text.path.curve', 'text.path.position', 'text.path.direction', 'text.path.offset'],
    [(engine) => isText(engine) && isVectorEditEnabled(engine), 'text.path.edit'],
    [
      single(isTextOrCaption),
      ...['text.typeface', 'text.fontSize', 'text.fontStyle', 'text.decoration', 'text.alignment', 'text.styles'],
      ...['text.background', 'text.background.picker', 'text.background.picker.opacity', 'text.background.library'],
    ],
    [single(isTextOrCaption, () => rules.showsFor('text', 'advanced')), 'text.advanced'],

    [imageProcessing('adjustments'), 'adjustment'],
    [imageProcessing('filters'), 'filter'],
    [imageProcessing('effects'), 'effect'],
    [imageProcessing('blur'), 'blur'],
    [
      single(not(isSticker), ...allowsImageOption('crop')),
      ...['crop', 'crop.size', 'crop.rotation', 'crop.flip', 'crop.fillMode', 'crop.fillAlignment', 'crop.scale'],
      'crop.position',
    ],
  ]
}
