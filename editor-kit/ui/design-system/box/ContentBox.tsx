/*
 * Builds a box out of a div and the parts hung on it: backgrounds to lay inside and a button to
 * put on top. The colour, gradient, image and checkered backgrounds all end in `Layer`, which
 * draws one span and takes the look as inline style. The box itself adds only classes, for its
 * size and for the modern scale of the theme.
 */
import { classNames } from 'basics/react'
import { checkerPatternImage } from 'editor-kit/ui/design-rules'
import { type ComponentPropsWithRef, type CSSProperties, useContext } from 'react'
import { Button, type ButtonProps } from '../button'
import { ThemeContext } from '../theme'
import styles from './ContentBox.module.css'

interface ContentBoxProps extends ComponentPropsWithRef<'div'> {
  readonly size?: 'small' | 'medium' | 'square'
}

interface LayerProps {
  readonly className?: string
  readonly style?: CSSProperties
  /** Shows what is see-through. */
  readonly checkered?: boolean
}

const checks: CSSProperties = { backgroundImage: checkerPatternImage }

/**
 * The chequered pattern is a second `Layer` placed before the span, so that it comes first in the
 * document. That inner one leaves `checkered` at false, which ends the recursion after one step.
 */
const Layer = ({ className, style, checkered = false }: LayerProps) => (
  <>
    {checkered && <Layer style={checks} />}
    <span className={classNames(styles.background, className)} style={style} />
  </>
)

/**
 * The colour is spread in last, so it wins over a `backgroundColor` in `style`.
 */
const Color = ({ color, style, ...layer }: LayerProps & { readonly color: string }) => (
  <Layer {...layer} style={{ ...style, backgroundColor: color }} />
)

const Gradient = ({ gradient }: { readonly gradient: string }) => <Layer style={{ backgroundImage: gradient }} />

interface ImageProps {
  readonly url: string
  readonly size?: CSSProperties['backgroundSize']
  readonly repeat?: boolean
  readonly position?: CSSProperties['backgroundPosition']
  readonly checkered?: boolean
  readonly className?: string
}

/**
 * `JSON.stringify` puts the address in quotes, so that a bracket or a space, as in `a (1).png`,
 * doesn't end or break the `url()`.
 */
const Image = ({ url, size = 'contain', repeat = false, position = 'center', ...layer }: ImageProps) => (
  <Layer
    {...layer}
    style={{
      backgroundImage: `url(${JSON.stringify(url)})`,
      backgroundPosition: position,
      backgroundRepeat: repeat ? 'repeat' : 'no-repeat',
      backgroundSize: size,
    }}
  />
)

/**
 * Unlike the `checkered` flag this is a single span, and here the caller's `style` can override
 * the pattern.
 */
const Checkered = ({ className, style }: Omit<LayerProps, 'checkered'>) => (
  <Layer className={className} style={{ ...checks, ...style }} />
)

const InteractionElement = ({ className, ...button }: ButtonProps) => (
  <div className={styles.solid}>
    <Button {...button} className={classNames(styles.interactionElement, className)} />
  </div>
)

/** A box that shows what it is about, with its controls on top. */
export const ContentBox = Object.assign(
  ({ size = 'medium', className, ...attributes }: ContentBoxProps) => {
    const { scale } = useContext(ThemeContext)
    return (
      <div
        {...attributes}
        className={classNames(styles.block, className, styles[size], scale === 'modern' && styles.modern)}
      />
    )
  },
  { InteractionElement, Background: { Color, Gradient, Image, Checkered }, displayName: 'designsystem/ContentBox' },
)
