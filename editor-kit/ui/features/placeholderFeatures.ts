/*
 * Decides which placeholder settings an author is offered for the selection. The entry for
 * placeholder itself needs exactly one selected block, while the detailed settings go by the first
 * selected block, however many follow it. With a photo and then a text selected, placeholder is
 * off, placeholder.fill.crop is on and placeholder.text is off. An empty selection switches all of
 * them off, because both single() and first() need a block.
 */
import { isLegacyVideoMode } from 'editor-kit/ui/design-rules'
import type { ConfiguredRules } from './FeatureConfiguration'
import { either, type FeatureRules, fill, first, is, isSticker, not, shape, single, supports } from './selectionRules'

const isPage = is('page')
const isAudio = is('audio')

/** The types of blocks that an author can open to those who fill in a template. */
export const hasPlaceholderSettings = is('text', 'group', 'page', 'audio', 'graphic')

/** What an author may let others change. */
export function placeholderFeatures({ isVideoCapable, legacyChecks }: ConfiguredRules): FeatureRules {
  // The negation covers both conditions together: a page fails only in legacy video mode, and
  // other blocks pass in either mode.
  const isGeneral = not((engine, id) => isPage(engine, id) && isLegacyVideoMode(engine.scene.getMode(), legacyChecks))
  // Spread in front of further tests, which run in order and stop at the first failure. So a
  // block's fill is looked up for actAsPlaceholder only once the block is known to support one.
  const isFilled = [supports('Fill'), not(isSticker)]
  return [
    [single(hasPlaceholderSettings), 'placeholder'],
    [first(isGeneral), 'placeholder.general', 'placeholder.general.duplicate', 'placeholder.general.delete'],
    [first(isGeneral, supports('Opacity')), 'placeholder.general.opacity'],
    [first(not(isAudio), not(isPage), supports('BlendMode')), 'placeholder.general.blendMode'],
    [first(not(isPage)), 'placeholder.arrange.move'],
    [first(not(isPage), not(isAudio)), 'placeholder.arrange.rotate', 'placeholder.arrange.flip'],
    [first(isAudio), 'placeholder.audio', 'placeholder.audio.change'],
    [first(...isFilled), 'placeholder.fill', 'placeholder.fill.change'],
    [first(...isFilled, is('graphic', 'page')), 'placeholder.fill.changeType'],
    [first(...isFilled, fill(supports('PlaceholderBehavior'))), 'placeholder.fill.actAsPlaceholder'],
    [first(...isFilled, supports('Crop')), 'placeholder.fill.crop'],
    [
      first(not(isPage), not(isSticker), shape('line', 'star', 'polygon', 'rect')),
      'placeholder.shape',
      'placeholder.shape.change',
    ],
    [first(supports('Stroke'), not(isSticker), not(shape('line'))), 'placeholder.stroke', 'placeholder.stroke.change'],
    [first(is('text')), 'placeholder.text'],
    [first(supports('PlaceholderBehavior')), 'placeholder.text.actAsPlaceholder'],
    [first(either(supports('Effects'), supports('Blur'), supports('DropShadow'))), 'placeholder.appearance'],
    [
      first(supports('Effects'), not(isSticker)),
      'placeholder.appearance.adjustments',
      'placeholder.appearance.filter',
      'placeholder.appearance.effect',
    ],
    [first(supports('Blur'), not(isSticker)), 'placeholder.appearance.blur'],
    [first(not(isPage), supports('DropShadow')), 'placeholder.appearance.shadow'],
    [first(isVideoCapable, is('graphic', 'text', 'group')), 'placeholder.appearance.animations'],
  ]
}
