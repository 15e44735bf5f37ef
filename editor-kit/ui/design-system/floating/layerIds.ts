let given = 0

/** The id of a popover's content or of a tooltip, unique in the window. */
export const nextPopoverContentGroupId = (): string => `OZM__popover-content-group-${++given}`
