import styles from './Moving.module.css'

/** The class of what follows the view or the hand by its `transform`, frame by frame. */
export const movingClass = styles.block
