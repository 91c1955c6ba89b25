/** On a device, the system itself names, orders and focuses its windows. */
export const windowRef = undefined;
