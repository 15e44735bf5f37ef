import { grounds } from './grounds'
import { subjects } from './subjects'
import type { Words } from './Words'

export type Sight = keyof typeof subjects | keyof typeof grounds

/** All that pictures can show, with the words for it. Each is drawn when a prompt says its name. */
export const sights: Readonly<Record<Sight, Words>> = { ...subjects, ...grounds }
