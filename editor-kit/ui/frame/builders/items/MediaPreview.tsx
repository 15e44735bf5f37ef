/*
 * Draws a picture or a colour as the background of a box and, when an action is declared, lays a
 * button for it over the bottom right corner. The check for actions is exported so that the
 * builder can tell whether the item takes keyboard focus.
 */
import { ContentBox, InteractiveBox, LayoutEdge, SectionBlock } from 'editor-kit/ui/design-system'
import { CustomIcon } from '../../custom-icon'
import type { MediaPreviewItem } from '../itemProps'

const { Edge } = LayoutEdge
const { Background, InteractionElement } = ContentBox

/** Whether a preview can be reached by keys: for what can be done with it. */
export const isActionable = ({ action }: MediaPreviewItem): boolean => action !== undefined && !action.isDisabled

/** A picture or colour, with what can be done with it. */
export function MediaPreview({
  id,
  size,
  preview,
  action,
  actionLabel,
}: MediaPreviewItem & { readonly id: string; readonly actionLabel?: string }) {
  // The empty object lets a preview without an action be taken apart too. The declared label and
  // tooltip are held back from the spread below: the button shows actionLabel, which the builder
  // has translated, and label is still a raw text here.
  const { label, tooltip, icon, trailingIcon, ...button } = action ?? {}
  return (
    <SectionBlock>
      <InteractiveBox>
        <ContentBox size={size}>
          {preview.type === 'image' ? (
            <Background.Image
              url={preview.uri}
              checkered={preview.checkeredBackground ?? true}
              size={preview.fillType}
              position={preview.fillPosition}
            />
          ) : (
            <Background.Color color={preview.color} />
          )}
          {action && (
            <InteractiveBox.Overlay>
              <Edge>
                <Edge.BottomRight>
                  <InteractionElement
                    {...button}
                    name={`media-preview-action-${id}`}
                    icon={icon && <CustomIcon customIcon={icon} iconSize="normal" />}
                    trailingIcon={trailingIcon && <CustomIcon customIcon={trailingIcon} iconSize="normal" />}
                  >
                    {actionLabel}
                  </InteractionElement>
                </Edge.BottomRight>
              </Edge>
            </InteractiveBox.Overlay>
          )}
        </ContentBox>
      </InteractiveBox>
    </SectionBlock>
  )
}
