/*
 * Gives the rules by which the selection decides what can be done to the look, position and
 * combination of blocks. Each rule pairs a condition with the features it governs, and the
 * conditions are put together from shared tests of type, shape and engine support. What the
 * configuration hides is asked inside the conditions, so a changed option counts the next time a
 * rule is evaluated.
 */
import type { ConfiguredRules } from './FeatureConfiguration'
import { atLeastTwo, type FeatureRules, first, is, isSticker, not, shape, single, supports } from './selectionRules'

const isPage = is('page')
const isExclusionArea = is('exclusionArea')

/** How blocks look, lie and are combined. */
export function appearanceFeatures(rules: ConfiguredRules): FeatureRules {
  // The last test concerns text blocks only: they lose their fill when the configuration hides
  // `color`, while other types pass it.
  const isFillable = [not(isSticker), not(isExclusionArea), rules.allows('text', 'color')]
  const isStrokable = [not(isSticker), not(isExclusionArea)]
  // Stickers are kept out here as well, in line with the rule for `shape.options` itself.
  const hasShape = (...types: string[]) => single(not(isSticker), shape(...types))
  // An empty selection passes without asking `first`, so the position features are on when nothing
  // is selected.
  const notPage = (engine: Parameters<typeof atLeastTwo>[0]) =>
    engine.block.findAllSelected().length === 0 || first(not(isPage))(engine)
  // A whole feature and its parts have separate rules. `fill` is on for a fillable block even if
  // the engine reports no support, whereas `fill.color` and the other parts also need
  // `supports('Fill')`; strokes and shadows are split in the same way.
  return [
    [single(...isFillable), 'fill'],
    [
      single(...isFillable, supports('Fill')),
      ...['fill.color', 'fill.color.picker', 'fill.color.picker.gradient', 'fill.color.picker.opacity'],
      ...['fill.color.library', 'fill.image', 'fill.video'],
    ],
    [single(not(isExclusionArea), not(isPage)), 'shadow'],
    [
      // A part that is on keeps the whole on, which would offer a shadow for several blocks and give it to the first.
      single(not(isPage), not(isExclusionArea), supports('DropShadow')),
      ...['shadow.color', 'shadow.color.picker', 'shadow.color.picker.opacity', 'shadow.color.library'],
      ...['shadow.offset', 'shadow.blur'],
    ],
    [single(...isStrokable), 'stroke'],
    [
      single(...isStrokable, supports('Stroke')),
      ...['stroke.color', 'stroke.color.picker', 'stroke.color.picker.opacity', 'stroke.color.library'],
      ...['stroke.width', 'stroke.style', 'stroke.position', 'stroke.cornerGeometry', 'stroke.cap', 'stroke.dash'],
    ],
    [single(not(isSticker)), 'shape.options'],
    [hasShape('rect', 'polygon', 'star', 'vector_path'), 'shape.options.cornerRadius'],
    [hasShape('star'), 'shape.options.points', 'shape.options.innerDiameter'],
    [hasShape('polygon'), 'shape.options.sides'],
    // Left to hosts, which may set a rule of their own.
    [() => false, 'shape.options.lineWidth'],
    [single(is('cutout')), 'cutout'],
    [single(isExclusionArea), 'page.printMarks.exclusionArea'],

    [atLeastTwo, 'combine', 'combine.union', 'combine.subtract', 'combine.intersect', 'combine.exclude'],
    [notPage, 'position', 'position.arrange', 'position.align', 'position.distribute'],
    [
      single(not(isPage), () => rules.shows('transform')),
      ...['transform.position', 'transform.size', 'transform.rotation', 'transform.flip'],
    ],
    [single(() => rules.shows('opacity')), 'opacity'],
    [single(not(isPage), not(is('audio'))), 'blendMode'],
  ]
}
