import { loadFonts } from '@/ui/fonts';

void loadFonts();
