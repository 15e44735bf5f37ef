/*
 * Shows a colour in a box, with its labels on the left and a button to edit it at the bottom
 * right. It keeps no state: texts, colour and handler all come from the props. The checkered
 * background is given before the colour, for colours that let it through.
 */
import { ContentBox, InteractiveBox } from '../../box'
import { LayoutEdge } from '../../layout'
import styles from './ColorBox.module.css'

interface ColorBoxProps {
  /**
   * This and the other labels are optional on their own; a missing or empty one draws no element.
   */
  readonly colorName?: string
  readonly colorReference?: string
  /** Any colour of a style sheet. */
  readonly previewColor: string
  readonly colorSpaceLabel?: string
  /** A mark for the top right corner. */
  readonly indicatorUrl?: string
  /**
   * Called by the button alone; a press elsewhere on the box isn't handled here.
   */
  readonly onClick?: () => void
  readonly buttonLabel: string
  /**
   * Disables the button, while the colour and its labels are drawn as before.
   */
  readonly isDisabled?: boolean
}

/**
 * Read as the module loads, so the imported parts must be complete by then, which an import cycle
 * could prevent.
 */
const { Edge } = LayoutEdge
const { Background } = ContentBox

/** A colour that goes by its name, such as an ink of its own, and the way to change it. */
export const ColorBox = ({
  colorName,
  colorReference,
  previewColor,
  colorSpaceLabel,
  indicatorUrl,
  onClick,
  buttonLabel,
  isDisabled = false,
}: ColorBoxProps) => (
  <InteractiveBox>
    <ContentBox>
      <Background.Checkered className={styles.noBorder} />
      <Background.Color color={previewColor} className={styles.noBorder} />
      {indicatorUrl && <Background.Image url={indicatorUrl} size="24px" position="top right" />}
      <InteractiveBox.Overlay>
        <Edge>
          <Edge.TopLeft className={styles.colorLabels}>
            {colorName && <span className={styles.colorName}>{colorName}</span>}
            {colorReference && <span className={styles.colorReference}>{colorReference}</span>}
          </Edge.TopLeft>
          <Edge.BottomLeft className={styles.colorLabels}>
            {colorSpaceLabel && <span className={styles.colorSpace}>{colorSpaceLabel}</span>}
          </Edge.BottomLeft>
          <Edge.BottomRight className={styles.actionButtons}>
            <ContentBox.InteractionElement name="edit-color" onClick={onClick} isDisabled={isDisabled}>
              {buttonLabel}
            </ContentBox.InteractionElement>
          </Edge.BottomRight>
        </Edge>
      </InteractiveBox.Overlay>
    </ContentBox>
  </InteractiveBox>
)
ColorBox.displayName = 'designsystem/ColorBox'
