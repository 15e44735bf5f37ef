import { createElement } from 'react'
import styles from './Spacer.module.css'

/** Free room in a bar, which pushes apart what stands on both sides. Several in a row count as one. */
export const Spacer = () => createElement('x-spacer', { class: styles.block })
