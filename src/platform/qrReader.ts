// A device's camera reads codes by itself.
export {};
