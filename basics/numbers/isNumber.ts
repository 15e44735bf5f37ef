/** Whether a value is a number that can be counted with. */
export const isNumber = (value: unknown): value is number => Number.isFinite(value)
