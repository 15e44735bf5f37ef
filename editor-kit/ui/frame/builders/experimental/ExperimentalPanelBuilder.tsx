/*
 * Adapts the popover and the media preview to panels. The popover button still comes from the
 * inherited _drawPopover, but is wrapped in a SectionElement that carries the input label and the
 * suffix.
 */
import type { MediaPreviewItem, PopoverItem } from '../itemProps'
import { isActionable, MediaPreview } from '../items/MediaPreview'
import { SectionElement } from '../items/SectionElement'
import { ExperimentalBuilder } from './ExperimentalBuilder'

/** Within panels the experimental items stand in rows, as the others do. */
export class ExperimentalPanelBuilder extends ExperimentalBuilder {
  protected readonly _name = 'experimental.PanelBuilder'

  override Popover(id: string, item: PopoverItem): void {
    // Unlike in the base class, the variant defaults to 'regular' whatever the nesting is. The
    // label is centred unless 'left' is asked for.
    const { variant = 'regular', labelAlignment = 'center', inputLabel, inputLabelPosition, suffix, isDisabled } = item
    this._push({
      id,
      type: 'experimental.Popover',
      focusable: !isDisabled,
      node: (
        <SectionElement
          id={id}
          inputLabel={this._translateLabel(inputLabel)}
          inputLabelPosition={inputLabelPosition}
          isDisabled={isDisabled}
          suffix={suffix}
          suffixTooltip={this._translateLabel(suffix?.tooltip)}
          withoutSectionElements={this._currentNesting === 'ButtonGroup'}
        >
          {this._drawPopover(id, 'Dropdown', { ...item, variant }, { centered: labelAlignment === 'center' })}
        </SectionElement>
      ),
    })
  }

  /**
   * Replaces the inherited warning with a real preview, which is focusable only if isActionable
   * says so. The translated actionLabel follows the spread item, so it takes precedence.
   */
  override MediaPreview(id: string, item: MediaPreviewItem): void {
    this._push({
      id,
      type: 'experimental.MediaPreview',
      focusable: isActionable(item),
      node: <MediaPreview id={id} {...item} actionLabel={this._translateLabel(item.action?.label)} />,
    })
  }
}
