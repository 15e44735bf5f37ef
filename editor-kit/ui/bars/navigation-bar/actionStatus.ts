/** One value for all buttons that work on the whole design: while one of them works, the others wait. */
export interface ActionStatus {
  readonly status: 'idle' | 'loading' | 'success' | 'failed'
  readonly action: string | null
}

export const statusKey = 'zv.zelvan.actions.navigationBar.status'
export const idle: ActionStatus = { status: 'idle', action: null }
