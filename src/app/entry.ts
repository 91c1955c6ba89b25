// The order counts: what the platform lacks comes before anything that uses it.
import '@/platform/support';
import './application';
