import { classNames } from 'basics/react'
import { checkerPatternImage } from 'editor-kit/ui/design-rules'
import styles from './ColorBackdrop.module.css'

/** What lies behind a colour: checks that show through a sheer one, struck through in red where there is none. */
export const ColorBackdrop = ({ isEmpty = false }: { readonly isEmpty?: boolean }) => (
  <span
    className={classNames(styles.block, isEmpty && styles.checkeredRed)}
    style={{ backgroundImage: checkerPatternImage }}
  />
)
