// Plain lines are for whoever develops a part; warnings, errors and informational lines stay. Said first of all, since
// a browser takes its time for the first line.
console.log = () => {};
